import type { StyleProp, ViewStyle } from 'react-native';
import { useLayout } from '@/core/layout/useLayout';
import { View } from '../primitives';
import { AppText } from '../text/AppText';
import type { TextVariant } from '../text/textStyles';
import { PressableOpacity, type PressableOpacityProps } from './PressableOpacity';

type PillLayout = { titleVariant: TextVariant; pillStyle: ViewStyle };

const compact: PillLayout = {
  titleVariant: 'body-sm-bold',
  pillStyle: { paddingVertical: 6, paddingHorizontal: 12, borderRadius: 12 },
};
const large: PillLayout = {
  titleVariant: 'heading-4',
  pillStyle: { paddingVertical: 8, paddingHorizontal: 20, borderRadius: 16 },
};

type RoundedButtonProps = Omit<PressableOpacityProps, 'children' | 'className' | 'style'> & {
  title: string;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A pink button that is only as wide as its title. */
export function RoundedButton({ title, containerStyle, ...props }: RoundedButtonProps) {
  const { isTablet, isLandscape } = useLayout();
  const { titleVariant, pillStyle } = isTablet && isLandscape ? large : compact;

  return (
    <View className="flex-row-natural flex-shrink">
      <PressableOpacity
        accessibilityRole="button"
        accessibilityLabel={title}
        className="flex-shrink bg-corkel-pink justify-center"
        style={[containerStyle, pillStyle]}
        {...props}
      >
        <AppText variant={titleVariant} className="text-light-text text-center">
          {title}
        </AppText>
      </PressableOpacity>
    </View>
  );
}
