import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { createExternalStore } from '../createExternalStore';
import type { NotificationOptions } from './NotificationItem';
import { NotificationLayer } from './NotificationLayer';

export type ShownNotification = NotificationOptions & { id: number };

const duration = 3000;

/** Creates a container that shows toasts in one window, and functions with which any code can show them. */
export function createNotificationModule() {
  // Newest first. Undefined until the first toast. After that, the layer stays mounted, so the last toast can fade out.
  const notifications = createExternalStore<ShownNotification[] | undefined>(undefined);
  let lastId = 0;

  const hide = (notification: ShownNotification) =>
    notifications.set(notifications.get()?.filter((other) => other !== notification));

  function NotificationContainer({ children, style }: ContainerProps) {
    const shown = notifications.useValue();
    return (
      <>
        {children}
        {shown && <NotificationLayer notifications={shown} onPress={hide} style={style} />}
      </>
    );
  }

  return {
    NotificationContainer,
    NotificationModule: {
      show(options: NotificationOptions) {
        if (!notifications.isHosted()) return;
        const notification = { ...options, id: (lastId += 1) };
        notifications.set([notification, ...(notifications.get() ?? [])]);
        setTimeout(() => hide(notification), duration);
      },
      clear: () => notifications.set(notifications.get() && []),
    },
  };
}

/** Shows toasts in the window in which its container is mounted. */
export type NotificationModule = ReturnType<typeof createNotificationModule>['NotificationModule'];

type ContainerProps = {
  children?: ReactNode;
  /** Positions the toasts. By default they are below the top safe-area inset. */
  style?: StyleProp<ViewStyle>;
};
