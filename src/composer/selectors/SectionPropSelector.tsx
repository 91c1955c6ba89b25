import type { StyleProp, ViewStyle } from 'react-native';
import { useWhileMounted } from '@/core/useWhileMounted';
import { useTranslation } from '@/i18n/IntlProvider';
import { useCorkelContext } from '@/surface/corkel/CorkelContext';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { BaseHeader } from '@/ui/headers/BaseHeader';
import { QuarnelList } from '@/ui/lists/QuarnelList';
import { View } from '@/ui/primitives';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useEditingPost } from '../useEditingPost';
import type { NewSectionResult } from './NewSectionDialog';

type PostSection = { id: number; title: string };

type SectionPropSelectorProps = {
  onSelectSection?: (section: PostSection) => void;
  createNewSection: () => Promise<NewSectionResult>;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

export function SectionPropSelector({
  onSelectSection,
  createNewSection,
  style,
  contentContainerStyle,
}: SectionPropSelectorProps) {
  const { __ } = useTranslation();
  const whileMounted = useWhileMounted();
  const tailwind = useTailwind();
  const { sectionId, setSectionId } = useEditingPost();
  const { wallSections } = useCorkelContext().webViewSurfaceState;

  async function addSection() {
    const creation = createNewSection();
    void creation.then((result) => {
      // Move the post even if the user has since closed this selector.
      if (result.type === 'success') setSectionId(result.section.id);
    });
    const result = await whileMounted(creation);
    if (result.type === 'success') onSelectSection?.(result.section);
  }

  return (
    <View className="flex-shrink" style={style}>
      <BaseHeader
        style={tailwind('mx-4 mb-2')}
        CenterContent={__('Section')}
        TrailingContent={<PlainButton title={__('New')} onPress={addSection} />}
      />
      <QuarnelList
        data={wallSections}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={[tailwind('px-2 pb-4'), contentContainerStyle]}
        renderItem={({ item: { id, title } }) => ({
          title,
          accessory: id === sectionId ? 'checkmark' : undefined,
        })}
        onPressItem={({ item }) => {
          onSelectSection?.(item);
          setSectionId(item.id);
        }}
      />
    </View>
  );
}
