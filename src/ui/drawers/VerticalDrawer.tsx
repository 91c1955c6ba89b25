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
import { usePreload } from '../usePreload';
import type { DrawerSheetHandle } from './DrawerSheet';

// Load this on demand so that the app starts faster: the drawers of its first screens are closed at startup.
const DrawerSheet = lazyView(() => import('./DrawerSheet'), 'DrawerSheet');

export type VerticalDrawerHandle = {
  present: () => void;
  dismiss: () => void;
  /** Moves the drawer to its highest snap point. */
  expand: () => void;
  /** Closes the drawer even while the user drags it or the keyboard moves it. */
  forceClose: () => void;
};

/** `index` selects one of the `snapPoints`. Change it to move the drawer. */
type SheetProps = Pick<BottomSheetProps, 'index' | 'onChange' | 'enablePanDownToClose'>;

export type DrawerProps = SheetProps & {
  /**
   * If set, the back button calls this instead of closing the drawer, and the user can't close the drawer by dragging
   * it or tapping outside. Set this only while the drawer has unsaved changes.
   */
  onRequestClose?: () => void;
  /** The heights at which the drawer can rest, smallest first. */
  snapPoints?: (number | `${number}%` | 'CONTENT_HEIGHT')[];
  showHandle?: boolean;
  header?: BaseHeaderProps;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** The edges at which to add safe-area padding around the content. */
  safeAreaEdges?: Edge[];
  blurBackground?: boolean;
  scrollable?: boolean;
  /**
   * Set this if the children fill the drawer and contain their own lists. Use `QuarnelList` or the bottom sheet
   * library's lists: dragging any other list doesn't move the drawer.
   */
  hasOwnLists?: boolean;
  /** The minimum distance from the top of the screen. Defaults to the top safe-area inset. */
  topInset?: number;
  children?: ReactNode;
};

type VerticalDrawerProps = DrawerProps & {
  ref?: Ref<VerticalDrawerHandle>;
  /** If omitted, open and close the drawer through its `ref`. */
  visible?: boolean;
  onDismiss?: () => void;
};

/** A sheet that slides up from the bottom of the screen and can be dragged. */
export function VerticalDrawer({ ref, visible, onDismiss, ...props }: VerticalDrawerProps) {
  const sheet = useRef<DrawerSheetHandle>(null);
  const [isPresented, setIsPresented] = useState(false);
  const shouldBeOpen = useRef(false);
  usePreload(DrawerSheet);

  function handleClosed() {
    shouldBeOpen.current = false;
    setIsPresented(false);
    onDismiss?.();
  }
  const handle = {
    present() {
      shouldBeOpen.current = true;
      setIsPresented(true);
      sheet.current?.open(); // reopens a drawer that is still closing
    },
    dismiss() {
      if (sheet.current) sheet.current.close();
      else if (shouldBeOpen.current) handleClosed(); // its code is still loading
    },
    expand: () => sheet.current?.expand(),
    forceClose: () => sheet.current?.forceClose(),
  };
  useImperativeHandle(ref, () => handle);

  const applyVisible = useEffectEvent((isVisible: boolean) =>
    isVisible ? handle.present() : handle.dismiss(),
  );
  useEffect(() => {
    if (visible !== undefined) applyVisible(visible);
  }, [visible]);

  return isPresented && <DrawerSheet {...props} ref={sheet} onClose={handleClosed} />;
}
