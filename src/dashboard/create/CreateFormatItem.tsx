/*
 * Draws a pressable tile with a picture above a centred title. Both the tile's background and the
 * title's colour react to the press, which is why the style and the children are functions of
 * `pressed`.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { Pressable, type PressableProps, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useSelectedTextColorStyle } from '@/ui/theme/useTheme';

/**
 * The tile builds its own children and merges `style` with the pressed look, so callers can pass
 * neither children nor a style function.
 */
type CreateFormatItemProps = Omit<PressableProps, 'children' | 'style'> & {
  title: string;
  imageUrl: string;
  backgroundColor: string;
  style?: StyleProp<ViewStyle>;
};

const uncropped = { crop: 'fit' } as const;

/** A tile for one of the featured formats at the top of the list. */
export function CreateFormatItem({
  title,
  imageUrl,
  backgroundColor,
  style,
  ...props
}: CreateFormatItemProps) {
  const tailwind = useTailwind();
  const selectedColorStyle = useSelectedTextColorStyle();

  // Props spread after the role and label can replace them, but not the style that follows. The
  // picture's box is 4:3, so 120 points wide gives 90 high, and `backgroundColor` fills what the
  // picture leaves free.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      {...props}
      style={({ pressed }) => [
        tailwind('p-2 rounded-2xl', pressed && 'bg-light-ui-200 dark:bg-dark-ui-200'),
        style,
      ]}
    >
      {({ pressed }) => (
        <>
          <View className="rounded-xl overflow-hidden" style={{ backgroundColor }}>
            <ProcessedExpoImage
              source={{ uri: imageUrl }}
              processOptions={uncropped}
              contentFit="contain"
              style={{ aspectRatio: 4 / 3 }}
            />
          </View>
          <AppText
            variant="body-copy"
            className="mt-2 text-center"
            style={pressed && selectedColorStyle}
          >
            {title}
          </AppText>
        </>
      )}
    </Pressable>
  );
}
