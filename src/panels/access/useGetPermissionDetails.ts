import type { WallAccessPermission } from '@/api/boards/access';
import { useTranslation } from '@/i18n/IntlProvider';

export const COLORS = {
  RED: '#ffcdd2',
  GREEN: '#c8e6c9',
  BLUE: '#b3e5fc',
  YELLOW: '#ffecb3',
  GRAY: '#ebecef',
} as const;

export type PermissionDetails = {
  type: WallAccessPermission;
  title: string;
  aboutText: string;
  /** The background colour of the label that shows the permission. */
  color: string;
};

/** Returns a function that looks up a permission's title, description and colour. It returns undefined for "none". */
export function useGetPermissionDetails() {
  const { __ } = useTranslation();
  const details: Partial<Record<WallAccessPermission, Omit<PermissionDetails, 'type'>>> = {
    read: {
      color: COLORS.BLUE,
      title: __('Can read'),
      aboutText: __(
        "Can view posts. Cannot add posts, edit and approve other's posts, modify and delete corkel, invite collaborators.",
      ),
    },
    write: {
      color: COLORS.GREEN,
      title: __('Can write'),
      aboutText: __(
        "Can view and add posts. Cannot edit and approve others' posts, modify and delete corkel, invite collaborators.",
      ),
    },
    edit: {
      color: COLORS.YELLOW,
      title: __('Can edit'),
      aboutText: __(
        "Can view and add posts, edit and approve others' posts. Cannot modify and delete corkel, invite collaborators.",
      ),
    },
    administer: {
      color: COLORS.RED,
      title: __('Can administer'),
      aboutText: __(
        "Can view and add posts, edit and approve others' posts, modify and delete corkel, invite collaborators.",
      ),
    },
  };
  return (type: WallAccessPermission): PermissionDetails | undefined => {
    const found = details[type];
    return found && { type, ...found };
  };
}
