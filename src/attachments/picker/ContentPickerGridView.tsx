import { FlatList } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { useTextScale } from '@/platform/device';
import {
  Dialog,
  IconButton,
  KeyboardAvoidingDialogContainerView,
  ScrollView,
  useTailwind,
  View,
} from '@/ui';
import { splitIntoRows } from '@/ui/lists/splitIntoRows';
import {
  ContentPickerContent,
  type PickerVariant,
  type TrailingContentProps,
} from './ContentPickerContent';
import { SubmitSearchButton } from './search/SubmitSearchButton';
import { ContentPickerGridCell } from './sections/ContentPickerGridCell';
import { isNormalSection } from './sections/contentPickerSection';
import type { ContentPickerViewProps } from './viewProps';

/** The content picker for tablets. Phones use `ContentPickerView`. */
export function ContentPickerGridView(props: ContentPickerViewProps) {
  const { visible, onRequestClose, isSearchModeActive } = props;
  const tailwind = useTailwind();
  return (
    <Dialog
      visible={visible}
      onRequestClose={onRequestClose}
      DialogContainerComponent={KeyboardAvoidingDialogContainerView}
      dialogContainerStyle={tailwind('px-4 py-8')}
      dialogStyle={[
        tailwind('w-full items-stretch p-0 overflow-hidden', isSearchModeActive && 'flex-1'),
        { maxWidth: 720 },
      ]}
    >
      <ContentPickerContent {...props} variant={gridVariant} />
    </Dialog>
  );
}

const gridVariant: PickerVariant = {
  layout: 'grid',
  hasClearButton: true,
  TrailingContent: ClipboardOrSearchButton,
  Sections: SectionGrid,
  List: FlatList,
  Scroller: ScrollView,
};

/**
 * Shows a clipboard button, because the tablet's grid has no clipboard item. Once the user types something, shows the
 * search button instead.
 */
function ClipboardOrSearchButton({
  typedText,
  onSubmit,
  sections,
  onPressItem,
}: TrailingContentProps) {
  const { __ } = useTranslation();
  if (typedText) return <SubmitSearchButton typedText={typedText} onPress={onSubmit} />;

  const items = sections.filter((section) => !isNormalSection(section)).flatMap((one) => one.items);
  return items.map(({ id, icon, disabled }) => (
    <IconButton
      key={id}
      icon={icon}
      iconSize={24}
      accessibilityLabel={__('Clipboard')}
      className="flip-natural ms-3"
      disabled={disabled}
      onPress={() => onPressItem(id)}
    />
  ));
}

function SectionGrid({ sections, onPressItem }: ContentPickerViewProps) {
  // If the text is large, show only two columns, because the titles don't fit into three.
  const columns = useTextScale() > 1.5 ? 2 : 3;
  return (
    <ScrollView contentContainerClassName="gap-y-6 px-4 pb-4">
      {sections.filter(isNormalSection).map(({ id, type, items }) => (
        <View key={id} className="gap-y-3">
          {splitIntoRows(items, columns).map((row) => (
            <View key={row[0]!.id} className="flex-row-natural gap-x-3">
              {row.map((item) => (
                <ContentPickerGridCell
                  key={item.id}
                  item={item}
                  sectionType={type}
                  onPress={() => onPressItem(item.id)}
                />
              ))}
              {Array.from({ length: columns - row.length }, (_, n) => (
                // The padding makes the empty cell as wide as the others.
                <View key={n} className="flex-1 px-2" />
              ))}
            </View>
          ))}
        </View>
      ))}
    </ScrollView>
  );
}
