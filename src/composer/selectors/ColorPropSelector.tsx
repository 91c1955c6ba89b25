import type { StyleProp, ViewStyle } from 'react-native';
import type { WishColor } from '@/records/WishColor';
import { PostColorSelector } from '@/surface/colors/PostColorSelector';
import { useEditingPost } from '../useEditingPost';

type ColorPropSelectorProps = {
  onSelectColor?: (color: WishColor) => void;
  style?: StyleProp<ViewStyle>;
};

export function ColorPropSelector({ onSelectColor, style }: ColorPropSelectorProps) {
  const { postColor, setPostColor } = useEditingPost();
  return (
    <PostColorSelector
      color={postColor}
      style={style}
      onSelectColor={(color) => {
        onSelectColor?.(color);
        setPostColor(color);
      }}
    />
  );
}
