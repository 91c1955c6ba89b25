import { Fragment } from 'react';
import { getNamespaceId } from '@/api/accounts/namespaceIds';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '../buttons/PressableOpacity';
import { ListItem } from '../lists/ListItem';
import { View } from '../primitives';
import { AppText } from '../text/AppText';
import { Divider } from './panelControls';

/** An account in which the user can create boards: either the user's own account or a library. */
type Namespace = { id: number; name: string; avatar: string; libraryType?: unknown };

type NamespaceListProps<Choice> = {
  namespaces: readonly Choice[];
  selected?: Choice;
  onSelectNamespace: (namespace: Choice) => void;
};

export function NamespaceList<Choice extends Namespace>({
  namespaces,
  selected,
  onSelectNamespace,
}: NamespaceListProps<Choice>) {
  const { __ } = useTranslation();

  return (
    <View>
      <AppText variant="body-sm" className="px-4 py-2 mt-4 text-dark-text-200">
        {__('Select library')}
      </AppText>
      {namespaces.map((namespace, index) => (
        <Fragment key={getNamespaceId(namespace)}>
          {index > 0 && <Divider />}
          <NamespaceCell
            namespace={namespace}
            selected={selected && getNamespaceId(namespace) === getNamespaceId(selected)}
            onSelect={() => onSelectNamespace(namespace)}
          />
        </Fragment>
      ))}
    </View>
  );
}

type NamespaceCellProps = { namespace: Namespace; selected?: boolean; onSelect: () => void };

const NamespaceCell = ({ namespace: { name, avatar }, selected, onSelect }: NamespaceCellProps) => (
  <PressableOpacity
    accessibilityRole="button"
    accessibilityLabel={name}
    accessibilityState={{ selected }}
    className="px-4 py-2 bg-light-ui"
    onPress={onSelect}
  >
    <ListItem
      title={name}
      titleProps={{ variant: 'body-copy', className: 'text-dark-text' }}
      LeadingContent={<ListItem.Image source={{ uri: avatar }} className="bg-gray-100" />}
      contentContainerClassName="ps-4"
      TrailingContent={
        <ListItem.Icon
          name={selected ? 'radio-selected' : 'radio-unselected'}
          className={selected ? 'text-selection-light' : 'text-gray-200'}
        />
      }
    />
  </PressableOpacity>
);
