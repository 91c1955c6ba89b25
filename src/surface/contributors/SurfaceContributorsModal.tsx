import type { SurfaceUser } from '@/api/boards/contributors';
import { useScreenDimensions } from '@/core/layout/useLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import { CenterBoxModal } from '@/ui/dialogs/CenterBoxModal';
import { dismissParentModalWithDelay } from '@/ui/dialogs/dismissParentModalWithDelay';
import { Avatar } from '@/ui/images/Avatar';
import { PressableHighlightList } from '@/ui/lists/PressableHighlightList';
import { AppText } from '@/ui/text/AppText';

type SurfaceContributorsModalProps = {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  contributors: SurfaceUser[];
  showUserProfile: (username: string) => void;
};

/** Lists a board's contributors. The last row counts those without an account. */
export function SurfaceContributorsModal(props: SurfaceContributorsModalProps) {
  const { visible, setVisible, contributors, showUserProfile } = props;
  const { __ } = useTranslation();
  const { width: windowWidth } = useScreenDimensions();
  const named = contributors.filter(({ username }) => username);
  const anonymousCount = contributors.length - named.length;

  const rows = (onRequestClose: () => void) => [
    ...named.map(({ id, name, username, avatar }) => ({
      id: String(id),
      listItemProps: {
        title: name || username!,
        Subtitle: username!,
        LeadingContent: <Avatar size="sm" avatarUrl={avatar} />,
      },
      onPress: () => dismissParentModalWithDelay(onRequestClose, () => showUserProfile(username!)),
    })),
    ...(anonymousCount > 0
      ? [
          {
            id: 'anonymous',
            disabled: true,
            listItemProps: {
              title: __('Anonymous contributors'),
              Subtitle: String(anonymousCount),
              LeadingContent: <Avatar size="sm" />,
            },
          },
        ]
      : []),
  ];

  return (
    <CenterBoxModal
      visible={visible}
      onDismiss={() => setVisible(false)}
      style={{ width: Math.min(336, windowWidth - 32) }}
    >
      {({ onRequestClose }) => (
        <>
          <AppText variant="heading-4" accessibilityRole="header" className="py-4">
            {__('Contributors (%{count})', { count: contributors.length })}
          </AppText>
          <PressableHighlightList data={rows(onRequestClose)} style={{ alignSelf: 'stretch' }} />
        </>
      )}
    </CenterBoxModal>
  );
}
