import { type Animated, Easing } from 'react-native';
import { Backdrop } from '@/ui/dialogs/Backdrop';
import { useDoubleTapGuard } from '@/ui/dialogs/doubleTapGuard';
import { useOverlayAnimation } from '@/ui/motion/useOverlayAnimation';

const animationConfig = { duration: 250, easing: Easing.inOut(Easing.ease) };

/**
 * Dims the board behind the composer and blocks touches on it. This also catches a second tap on "Publish", which would
 * otherwise reach the board while the composer closes.
 */
export function PostModalBackdrop({ visible }: { visible: boolean }) {
  const { progress, isRendered } = useOverlayAnimation(visible, animationConfig);
  return isRendered && <Dimming opacity={progress} />;
}

function Dimming({ opacity }: { opacity: Animated.Value }) {
  useDoubleTapGuard();
  return (
    <Backdrop opacity={opacity} className="bg-light-modal-popover dark:bg-dark-modal-popover" />
  );
}
