import { useRef } from 'react';
import type { WallAccessPermission } from '@/api/boards/access';
import { resendCollaborationInvite } from '@/api/boards/collaborators';
import { useChange } from '@/api/replies/useChange';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useTranslation } from '@/i18n/IntlProvider';
import type { ActionSheetHandle } from '@/ui/legacy/ActionSheet';
import { IconButton, SectionPadding } from '@/ui/legacy/panelControls';
import type { MemberKey } from '../access/members';
import { PanelSheet } from '../access/PanelSheet';
import { PermissionModal, type PermissionModalHandle } from '../access/PermissionModal';

type MemberPermissionSheetProps = {
  permission: WallAccessPermission;
  choose: (permission: WallAccessPermission) => void;
  onDismiss: () => void;
};

export function MemberPermissionSheet({
  permission,
  choose,
  onDismiss,
}: MemberPermissionSheetProps) {
  const sheet = useRef<PermissionModalHandle>(null);
  return (
    <PermissionModal
      ref={sheet}
      permissions={['read', 'write', 'edit', 'administer']}
      selectedPermission={permission}
      onUpdatePermission={(chosen) => {
        choose(chosen);
        sheet.current?.close();
      }}
      onDismiss={onDismiss}
    />
  );
}

type MemberMenuProps = {
  privacyPolicyId: number;
  memberKey: MemberKey;
  /**
   * Whether the member has already been invited. The menu then offers to resend the invitation, unless the member has
   * no user ID yet.
   */
  canResend: boolean;
  remove: () => void;
  onDismiss: () => void;
};

export function MemberMenu(props: MemberMenuProps) {
  const { privacyPolicyId, memberKey, canResend, remove, onDismiss } = props;
  const { __ } = useTranslation();
  const client = useApiClient();
  const sheet = useRef<ActionSheetHandle>(null);
  const close = () => sheet.current?.closeAnimation();
  const { mutate: resendInvitation } = useChange({
    change: (userId: number) =>
      client.request(resendCollaborationInvite, { privacyPolicyId, userId }),
  });

  return (
    <PanelSheet ref={sheet} onDismiss={onDismiss}>
      <SectionPadding />
      <IconButton
        icon="delete"
        text={__('Remove')}
        action={() => {
          remove();
          close();
        }}
      />
      {canResend && typeof memberKey === 'number' && (
        <IconButton
          icon="resend"
          text={__('Resend invitation')}
          action={() => resendInvitation(memberKey, { onSettled: close })}
        />
      )}
      <SectionPadding />
    </PanelSheet>
  );
}
