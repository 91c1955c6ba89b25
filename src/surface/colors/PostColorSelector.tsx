import { Fragment } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import type { WishColor } from '@/records/WishColor';
import { BaseHeader } from '@/ui/headers/BaseHeader';
import { ScrollView, View } from '@/ui/primitives';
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
    <View className="flex-shrink" style={style}>
      <BaseHeader CenterContent={__('Color')} />
      <ScrollView className="flex-grow-0" contentContainerClassName="px-6 pb-4">
        {postColors.map((choice) => (
          <Fragment key={choice ?? 'default'}>
            {choice !== null && <View className="ms-9" style={separatorStyle} />}
            <PostColorItem
              color={choice}
              selected={choice === color}
              onPress={() => onSelectColor(choice)}
            />
          </Fragment>
        ))}
      </ScrollView>
    </View>
  );
}
