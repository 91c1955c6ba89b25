import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { WallAccess } from '@/api/boards/access';
import type { WallAccessPrivacy } from '@/api/boards/privacy';
import { useTranslation } from '@/i18n/IntlProvider';
import type { Translation } from '@/i18n/runtime';
import type { LibraryInfo } from '@/records/LibraryInfo';
import { TextButton } from '@/ui/legacy/panelControls';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { View } from '@/ui/primitives';
import { CompoundText } from '@/ui/text/CompoundText';
import type { PrivacyDetails } from '../access/useGetPrivacyDetails';

type PrivacySectionProps = {
  wallAccess: WallAccess;
  privacyDetails?: PrivacyDetails;
  libraryType?: LibraryInfo['libraryType'];
  onPressChangePrivacy: () => void;
};

export function PrivacySection({
  wallAccess: { privacy, permission },
  privacyDetails,
  libraryType,
  onPressChangePrivacy,
}: PrivacySectionProps) {
  const { __ } = useTranslation();
  const listing = privacy && getListingText(__, privacy, libraryType);

  return (
    <View className="px-4 pt-2 pb-1 gap-2" style={{ backgroundColor: UIColor.white }}>
      {privacyDetails && (
        <View
          accessible
          accessibilityLabel={`${privacyDetails.title}\n${privacyDetails.infoText}`}
          className="gap-1"
        >
          <Text style={[styles.text, styles.strong]}>{privacyDetails.title}.</Text>
          <Text style={styles.info}>{privacyDetails.infoText}</Text>
        </View>
      )}
      {privacy?.type === 'passwordProtected' && privacy.password !== '' && (
        <PasswordText password={privacy.password} />
      )}
      {listing && <Text style={styles.text}>{listing}</Text>}
      {privacy && privacy.type !== 'private' && (
        <VisitorText privacy={privacy} permission={permission} />
      )}
      <View className="flex-row-natural -ms-4">
        <TextButton text={__('Change privacy')} action={onPressChangePrivacy} />
      </View>
    </View>
  );
}

function getListingText(
  __: Translation['__'],
  privacy: WallAccessPrivacy,
  libraryType?: LibraryInfo['libraryType'],
): string | undefined {
  if (privacy.type === 'orgWide') {
    return privacy.displayInOrgDashboard
      ? __('Displayed in org dashboard.')
      : __('Will not display in org dashboard.');
  }
  if (privacy.type !== 'libraryWide') return undefined;
  switch (libraryType) {
    case 'classroom':
      return privacy.listed
        ? __('Displayed in classroom dashboard.')
        : __('Will not display in classroom dashboard.');
    case 'school':
      return privacy.listed
        ? __('Displayed in school dashboard.')
        : __('Will not display in school dashboard.');
    default:
      return privacy.listed
        ? __('Displayed in team dashboard.')
        : __('Will not display in team dashboard.');
  }
}

function PasswordText({ password }: { password: string }) {
  const { __ } = useTranslation();
  const label = __('The password is %{password}, that is, %{password_spelled_out}.', {
    password,
    password_spelled_out: [...password].join(', '),
  });
  return (
    <Sentence
      accessibilityLabel={label}
      phrase={({ __ }) => __('The password is %{password}.')}
      param="password"
    >
      {password}
    </Sentence>
  );
}

type VisitorTextProps = Pick<WallAccess, 'permission'> & { privacy: WallAccessPrivacy };

function VisitorText({ privacy, permission }: VisitorTextProps) {
  const { __ } = useTranslation();
  const isForLoggedIn = privacy.type === 'secret' && privacy.loggedInUsersOnly;
  return (
    <Sentence
      phrase={({ __ }) =>
        isForLoggedIn
          ? __('Logged in visitors can %{permission}.')
          : __('Visitors can %{permission}.')
      }
      param="permission"
    >
      {__(permission === 'none' ? 'read' : permission)}
    </Sentence>
  );
}

type SentenceProps = {
  phrase: (translation: Translation) => string;
  /** The placeholder in `phrase` that is replaced by `children` in bold. */
  param: string;
  accessibilityLabel?: string;
  children: ReactNode;
};

/**
 * A sentence with one phrase in bold. Its colours stay the same in dark mode, because the panel around it is always
 * light.
 */
const Sentence = ({ param, children, ...props }: SentenceProps) => (
  <CompoundText {...props} variant="body-sm" allowFontScaling={false} style={styles.text}>
    <CompoundText.Slot param={param} style={styles.strong}>
      {children}
    </CompoundText.Slot>
  </CompoundText>
);

const styles = StyleSheet.create({
  text: { color: UIColor.body, fontSize: 14, lineHeight: 20 },
  strong: { fontWeight: '700' },
  info: { color: UIColor.caption, fontSize: 12 },
});
