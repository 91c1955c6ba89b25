import { lazy, type ReactNode, Suspense } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { createHostedValue } from '../createHostedValue';
import { useLoadAhead } from '../useLoadAhead';
import type { NotificationOptions } from './NotificationItem';

export type Notification = NotificationOptions & { id: number };

// Like the dialogs, toasts must not keep the first screen waiting for the animation library.
const loadLayer = async () => ({
  default: (await import('./NotificationLayer')).NotificationLayer,
});
const NotificationLayer = lazy(loadLayer);

const duration = 3000;

/** The toasts of one window: a container to mount in it, and the functions that show them from anywhere. */
export function createNotificationModule() {
  // Newest first. Unset until the first toast; after that the layer stays, so that the last one can fade.
  const notifications = createHostedValue<Notification[] | undefined>(undefined);
  let count = 0;

  const hide = (notification: Notification) =>
    notifications.set(notifications.get()?.filter((other) => other !== notification));

  function NotificationContainer({ children, style }: ContainerProps) {
    const shown = notifications.useValue();
    useLoadAhead(loadLayer);
    return (
      <>
        {children}
        {shown && (
          <Suspense fallback={null}>
            <NotificationLayer notifications={shown} onPress={hide} style={style} />
          </Suspense>
        )}
      </>
    );
  }

  return {
    NotificationContainer,
    NotificationModule: {
      show(options: NotificationOptions) {
        if (!notifications.isHosted()) return;
        const notification = { ...options, id: (count += 1) };
        notifications.set([notification, ...(notifications.get() ?? [])]);
        const hideLater = () => setTimeout(() => hide(notification), duration);
        // Its time begins when it can be drawn: the first toast may have to wait for the layer's code.
        loadLayer().then(hideLater, hideLater);
      },
      clear: () => notifications.set(notifications.get() && []),
    },
  };
}

type ContainerProps = {
  children?: ReactNode;
  /** Places the toasts; without one they lie beneath the top safe-area inset. */
  style?: StyleProp<ViewStyle>;
};
