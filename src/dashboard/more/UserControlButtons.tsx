/*
 * Builds the user menu from one list of entries and renders it in two sizes: compact rows in a
 * popover, and larger rows with arrows on a screen. `onPressItem` decides the size and also closes
 * the popover before an entry's action runs. Entries that don't apply are `false` in the list and
 * are removed before rendering.
 */
import { Fragment } from 'react';
import { useRootNavigation } from '@/core/navigation/service';
import { useTranslation } from '@/i18n/IntlProvider';
import { getConstructedUrlString } from '@/links/getConstructedUrlString';
import { openUrl } from '@/links/openUrl';
import { configuration } from '@/platform/configuration';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { ListItem } from '@/ui/lists/ListItem';
import { PressableHighlightListItem } from '@/ui/lists/PressableHighlightListItem';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useSelectedTextColorStyle } from '@/ui/theme/useTheme';
import { UserMoreScreenListItem } from './UserMoreScreenListItem';
import { useCorkelUser } from './useCorkelUser';
import { useServiceHostName } from './useServiceHostName';
import type { ActionItem } from './useUserActionItems';

type UserControlButtonsProps = {
  /**
   * Closes the popover that contains the rows. The pressed row's action runs afterwards. Only set this in a popover,
   * because it also makes the rows smaller.
   */
  onPressItem?: () => unknown;
  /** Entries to add at the end. */
  moreItems?: ActionItem[];
};

/** The rows of the user menu, such as Profile, Settings and Help. */
export function UserControlButtons({ onPressItem, moreItems = [] }: UserControlButtonsProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const selectedColorStyle = useSelectedTextColorStyle();
  const navigation = useRootNavigation();
  const hostName = useServiceHostName();
  const { isNonNativeAdmin } = useCorkelUser();
  // Follows from the callback alone, so passing `onPressItem` on a full screen would also shrink
  // the rows and hide "What's new".
  const isCompact = Boolean(onPressItem);

  // Opens a page of the service inside the app, on the host that `useServiceHostName` returns. The
  // title is passed along for the screen.
  const openAccountPage = (title: string, path: string) =>
    navigation.push('BlankScreen', { title, uri: getConstructedUrlString(path, hostName) });

  // The IDs become React keys and test IDs, so the entries in `moreItems` must not reuse the ones
  // below.
  const controls: (ActionItem | false)[] = [
    {
      id: 'profile',
      title: __('Profile'),
      icon: 'profile',
      onPress: () => navigation.push('ProfileScreen'),
    },
    isNonNativeAdmin && {
      id: 'people',
      title: __('Manage people'),
      icon: 'organization',
      onPress: () => openAccountPage(__('Manage people'), 'dashboard/people'),
    },
    {
      id: 'settings',
      title: __('Settings'),
      icon: 'settings',
      onPress: () => openAccountPage(__('Settings'), 'dashboard/settings'),
    },
    !isCompact && {
      id: 'whats-new',
      title: __("What's new"),
      icon: 'megaphone',
      onPress: () => navigation.push('WhatsNewScreen'),
    },
    {
      id: 'help',
      title: __('Help'),
      icon: 'help',
      // Goes through `openUrl` instead of the app's own navigation, unlike the entries that push a
      // screen.
      onPress: () => openUrl(`${configuration.helpUrl}/`),
    },
    ...moreItems,
  ];

  // Both components take the same props, so the rows below need only one version of the markup.
  const Row = isCompact ? PressableHighlightListItem : UserMoreScreenListItem;

  // Filtering comes before mapping so that `index` counts visible rows only. For a user who isn't
  // an administrator, the popover has Profile, Settings and Help at 0, 1 and 2, which gives two
  // separators and none above the first row.
  return controls
    .filter((control) => control !== false)
    .map(({ id, title, icon, onPress }, index) => (
      <Fragment key={id}>
        {index > 0 && <ItemSeparator className={isCompact ? 'mx-9' : 'ms-[46px] me-2'} />}
        <Row
          id={id}
          testID={id}
          listItemProps={{
            title,
            titleProps: isCompact ? { variant: 'body-sm' } : undefined,
            contentContainerStyle: tailwind(isCompact ? 'ps-3' : 'ps-4'),
            LeadingContent: (pressed) => (
              <ListItem.Icon
                name={icon}
                size={isCompact ? 20 : undefined}
                className="rtl:-scale-x-100"
                style={pressed && selectedColorStyle}
              />
            ),
          }}
          onPress={async () => {
            // The action waits until the popover has closed. Without `onPressItem` there is
            // nothing to wait for, and if its promise rejects, the action doesn't run.
            await onPressItem?.();
            onPress();
          }}
        />
      </Fragment>
    ));
}
