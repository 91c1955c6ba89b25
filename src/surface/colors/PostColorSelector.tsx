import { FlatList, type StyleProp, type ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import type { WishColor } from '@/records/WishColor';
import { BaseHeader } from '@/ui/headers/BaseHeader';
import { View } from '@/ui/primitives';
import { useSeparatorStyles } from '@/ui/theme/useTheme';
import { PostColorItem } from './PostColorItem';
import { postColors } from './postColors';

type PostColorSelectorProps = {
  color: WishColor;
  onSelectColor: (color: WishColor) => void;
  style?: StyleProp<ViewStyle>;
};

export function PostColorSelector({ color, onSelectColor, style }: PostColorSelectorProps) {
  const { __ } = useTranslation();
  const separatorStyle = useSeparatorStyles();

  return (
    <View className="flex-1" style={style}>
      <BaseHeader CenterContent={__('Color')} />
      <FlatList
        data={postColors}
        keyExtractor={String}
        contentContainerStyle={{ paddingHorizontal: 24 }}
        ItemSeparatorComponent={<View className="ms-9" style={separatorStyle} />}
        renderItem={({ item }) => (
          <PostColorItem
            color={item}
            selected={item === color}
            onPress={() => onSelectColor(item)}
          />
        )}
      />
    </View>
  );
}
