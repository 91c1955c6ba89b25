import { type Animated, Easing } from 'react-native';
import { Backdrop } from '@/ui/dialogs/Backdrop';
import { useShieldOnLeaving } from '@/ui/dialogs/fingerShield';
import { useAppearance } from '@/ui/motion/useAppearance';

const appearance = { duration: 250, easing: Easing.inOut(Easing.ease) };

/** Dims the board behind the composer, and keeps fingers off it: also the second tap on "Publish". */
export function PostModalBackdrop({ visible }: { visible: boolean }) {
  const { appearance: opacity, isDrawn } = useAppearance(visible, appearance);
  return isDrawn && <Dimming appearance={opacity} />;
}

function Dimming({ appearance }: { appearance: Animated.Value }) {
  useShieldOnLeaving();
  return (
    <Backdrop
      appearance={appearance}
      className="bg-light-modal-popover dark:bg-dark-modal-popover"
    />
  );
}
