import type { BottomSheetProps } from '@gorhom/bottom-sheet';
import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import type { BaseHeaderProps } from '../headers/BaseHeader';
import { lazyView } from '../lazyView';
import { useLoadAhead } from '../useLoadAhead';
import type { DrawerSheetHandle } from './DrawerSheet';

// Screens that the app begins with hold drawers that nobody has opened yet.
const DrawerSheet = lazyView(() => import('./DrawerSheet'), 'DrawerSheet');

export type VerticalDrawerHandle = {
  present: () => void;
  dismiss: () => void;
  /** Moves the drawer to its highest resting place. */
  expand: () => void;
  /** Closes it although something else moves it, as a finger or the keyboard does. */
  forceClose: () => void;
};

/** `index` is the resting place among the `snapPoints`. Another one moves the drawer. */
type SheetProps = Pick<BottomSheetProps, 'index' | 'onChange' | 'enablePanDownToClose'>;

export type DrawerProps = SheetProps & {
  /**
   * Given while something in the drawer could be lost: the back button then asks for this, and neither a drag nor a
   * tap outside closes the drawer.
   */
  onRequestClose?: () => void;
  /** Where the drawer rests, lowest first. */
  snapPoints?: (number | `${number}%` | 'CONTENT_HEIGHT')[];
  showHandle?: boolean;
  header?: BaseHeaderProps;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** The edges at which the content keeps clear of the safe-area insets. */
  safeAreaEdges?: Edge[];
  blurBackground?: boolean;
  scrollable?: boolean;
  /** The children fill the drawer and scroll by themselves, in the lists of the sheet's library. */
  hasOwnLists?: boolean;
  /** The drawer stays at least so far below the top of the screen; the top safe-area inset unless given. */
  topInset?: number;
  children?: ReactNode;
};

type VerticalDrawerProps = DrawerProps & {
  ref?: Ref<VerticalDrawerHandle>;
  /** Without it the drawer opens and closes only through its handle. */
  visible?: boolean;
  /** Called when the drawer has closed, however that came. */
  onDismiss?: () => void;
};

/** A sheet that rises from the bottom edge and can be dragged. */
export function VerticalDrawer({ ref, visible, onDismiss, ...props }: VerticalDrawerProps) {
  const sheet = useRef<DrawerSheetHandle>(null);
  const [isPresented, setIsPresented] = useState(false);
  const isWanted = useRef(false);
  useLoadAhead(DrawerSheet);

  function finish() {
    isWanted.current = false;
    setIsPresented(false);
    onDismiss?.();
  }
  const handle = {
    present() {
      isWanted.current = true;
      setIsPresented(true);
      sheet.current?.open(); // it may just be closing
    },
    dismiss() {
      if (sheet.current) sheet.current.close();
      else if (isWanted.current) finish(); // its code is still being loaded
    },
    expand: () => sheet.current?.expand(),
    forceClose: () => sheet.current?.forceClose(),
  };
  useImperativeHandle(ref, () => handle);

  const follow = useEffectEvent((isVisible: boolean) =>
    isVisible ? handle.present() : handle.dismiss(),
  );
  useEffect(() => {
    if (visible !== undefined) follow(visible);
  }, [visible]);

  return isPresented && <DrawerSheet {...props} ref={sheet} onClose={finish} />;
}
