import Animated from 'react-native-reanimated';
import { useTranslation } from '@/i18n/IntlProvider';
import { TextField, type TextFieldProps } from '@/ui/fields/TextField';
import { useAnimatedLayout } from '@/ui/motion/useAnimatedLayout';

export function SearchPostsInput({ style, ...props }: TextFieldProps) {
  const { __ } = useTranslation();
  const { Layout } = useAnimatedLayout();
  return (
    <Animated.View layout={Layout} style={style}>
      <TextField
        {...props}
        accessibilityRole="search"
        accessibilityLabel={__('Search posts')}
        placeholder={__('Search posts')}
        returnKeyType="search"
        clearButtonMode="when-not-empty"
        autoCorrect={false}
        maxLength={100}
      />
    </Animated.View>
  );
}
