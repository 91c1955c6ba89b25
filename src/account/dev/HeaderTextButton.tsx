import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { AppText } from '@/ui/text/AppText';
import { getColor } from '@/ui/theme/palette';

type Props = { title: string; color?: string; onPress: () => void };

/** A control of the developer menu's header. */
export const HeaderTextButton = ({ title, color = getColor('corkel-pink'), onPress }: Props) => (
  <PressableOpacity accessibilityRole="button" className="mx-2" hitSlop={8} onPress={onPress}>
    <AppText variant="body-copy" style={{ color }}>
      {title}
    </AppText>
  </PressableOpacity>
);
