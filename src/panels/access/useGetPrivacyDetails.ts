import type { WallAccessPrivacy } from '@/api/boards/privacy';
import { useTranslation } from '@/i18n/IntlProvider';
import type { LibraryInfo } from '@/records/LibraryInfo';
import type { ImIconName } from '@/ui/icons/ImIcon';

export type PrivacyType = WallAccessPrivacy['type'];

export type PrivacyDetails = {
  type: PrivacyType;
  title: string;
  infoText: string;
  icon: ImIconName;
};

export type GetPrivacyDetails = (type: PrivacyType) => PrivacyDetails;

export function useGetPrivacyDetails(
  organization: string,
  libraryType?: LibraryInfo['libraryType'],
): GetPrivacyDetails {
  const { __ } = useTranslation();
  const infoTextForMembers = __(
    'Keep the corkel hidden from the public. Let anyone from %{organization} access this corkel.',
    { organization },
  );
  const libraryTitle =
    libraryType === 'classroom'
      ? __('Classroom wide')
      : libraryType === 'school'
        ? __('School wide')
        : __('Team wide');

  const details: Record<PrivacyType, Omit<PrivacyDetails, 'type'>> = {
    private: {
      title: __('Private'),
      infoText: __(
        'Keep the corkel hidden from the public. Even if someone manages to get to it, they should not be able to access it.',
      ),
      icon: 'lock',
    },
    public: {
      title: __('Public'),
      infoText: __(
        'Let the whole world see this corkel. Let it show up in Google searches. Put it on my profile.',
      ),
      icon: 'public',
    },
    secret: {
      title: __('Secret'),
      infoText: __(
        'Keep the corkel hidden from the public. If I choose to share it with someone, they should be able to access it.',
      ),
      icon: 'visibility_off',
    },
    passwordProtected: {
      title: __('Password'),
      infoText: __(
        'Keep the corkel hidden from the public. If I choose to share it with someone, they should require a password to access it.',
      ),
      icon: 'key',
    },
    orgWide: { title: __('Org wide'), infoText: infoTextForMembers, icon: 'building' },
    libraryWide: { title: libraryTitle, infoText: infoTextForMembers, icon: 'building' },
  };
  return (type) => ({ type, ...details[type] });
}
