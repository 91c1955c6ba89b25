/*
 * Renders a pressable text label for a screen's header, in the palette's `corkel-pink` unless the
 * caller passes another color.
 */
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import type { ClassName } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { getColor } from '@/ui/theme/palette';

type Props = { title: string; color?: string; className?: ClassName; onPress: () => void };

/**
 * `hitSlop` extends the touch area beyond the text, which is small on its own.
 */
export const HeaderTextButton = ({ title, color = getColor('corkel-pink'), ...props }: Props) => (
  <PressableOpacity accessibilityRole="button" hitSlop={8} {...props}>
    <AppText variant="body-copy" style={{ color }}>
      {title}
    </AppText>
  </PressableOpacity>
);
