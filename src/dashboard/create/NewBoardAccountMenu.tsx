/*
 * Combines the account button with a popover that lists the accounts. Pressing the button sets
 * `isOpen`, and choosing a row reports the account through `onChoose` and closes the popover. The
 * choice itself isn't stored here: the parent must pass it back as `current`, which then moves the
 * checkmark and updates the button.
 */
import { Fragment, useState } from 'react';
import { getNamespaceId, isLibraryNamespace } from '@/api/accounts/namespaceIds';
import type { DashboardNamespace } from '@/api/accounts/useNamespaces';
import { POPOVER_WIDTH } from '@/core/layout/dashboardLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { Avatar } from '@/ui/images/Avatar';
import { ListItem } from '@/ui/lists/ListItem';
import { PressableHighlightListItem } from '@/ui/lists/PressableHighlightListItem';
import { PopoverModal } from '@/ui/popovers/PopoverModal';
import { ScrollView } from '@/ui/primitives';
import { useSelectedTextColorStyle } from '@/ui/theme/useTheme';
import { NamespaceSelector } from './NamespaceSelector';

type NewBoardAccountMenuProps = {
  namespaces: readonly DashboardNamespace[];
  /** Undefined until the accounts have loaded. */
  current?: DashboardNamespace;
  disabled: boolean;
  onChoose: (namespace: DashboardNamespace) => void;
};

/**
 * An account that hasn't loaded yet counts as a user, so `NamespaceSelector` can draw an avatar
 * from the start.
 */
const isUser = (namespace?: DashboardNamespace) => !namespace || !isLibraryNamespace(namespace);

/** Lets the user choose the account for a new board. */
export function NewBoardAccountMenu({
  namespaces,
  current,
  disabled,
  onChoose,
}: NewBoardAccountMenuProps) {
  const { __ } = useTranslation();
  const selectedColorStyle = useSelectedTextColorStyle();
  const [isOpen, setIsOpen] = useState(false);

  const renderRow = (namespace: DashboardNamespace) => {
    // Compares object identity, so `current` must be an element of `namespaces`. An equal copy
    // from an older fetch would leave every row without a checkmark and still pressable.
    const isCurrent = namespace === current;
    const title = namespace.name;
    return (
      <PressableHighlightListItem
        disabled={isCurrent}
        accessibilityState={{ selected: isCurrent }}
        accessibilityLabel={isCurrent ? title : __('Switch to %{name}', { name: title })}
        listItemProps={{
          title,
          titleProps: { variant: 'body-copy' },
          Subtitle: namespace.slug,
          LeadingContent: (
            <Avatar avatarUrl={namespace.avatar} isUser={isUser(namespace)} size="sm" />
          ),
          leadingContentClassName: 'me-3',
          TrailingContent: isCurrent ? (
            <ListItem.Icon name="checkmark_thicker" size={16} style={selectedColorStyle} />
          ) : undefined,
          trailingContentClassName: 'mx-2',
        }}
        onPress={() => {
          // The current account's row is disabled, so this runs only for a switch to another
          // account.
          onChoose(namespace);
          setIsOpen(false);
        }}
      />
    );
  };

  // With fewer than two accounts there is nothing to switch to, so the button is disabled even if
  // `disabled` is false: one account gives 1 < 2, and so does an empty list while loading.
  return (
    <PopoverModal
      visible={isOpen}
      onDismiss={() => setIsOpen(false)}
      arrangement={{ position: 'bottom', alignment: 'center' }}
      popoverStyle={{ width: POPOVER_WIDTH }}
      PopoverContent={
        <ScrollView bounces={false} contentContainerClassName="px-1">
          {namespaces.map((namespace, index) => (
            <Fragment key={getNamespaceId(namespace)}>
              {index > 0 && <ItemSeparator className="ms-[60px] me-2" />}
              {renderRow(namespace)}
            </Fragment>
          ))}
        </ScrollView>
      }
    >
      <NamespaceSelector
        name={current?.name}
        isUser={isUser(current)}
        imageUrl={current?.avatar}
        disabled={disabled || namespaces.length < 2}
        onSelect={() => setIsOpen(true)}
      />
    </PopoverModal>
  );
}
