import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { createExternalStore } from '../createExternalStore';
import type { NotificationOptions } from './NotificationItem';
import { NotificationLayer } from './NotificationLayer';

export type ShownNotification = NotificationOptions & { id: number };

const duration = 3000;

/** Creates functions that any code can call to show toasts, and the container that renders them. */
export function createNotificationModule() {
  // The visible toasts, newest first. Until the first toast is shown, this is undefined and `NotificationLayer` isn't
  // mounted. Afterwards, the layer stays mounted even without toasts so that the last one can fade out.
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
        if (!notifications.hasSubscribers()) return;
        const notification = { ...options, id: (lastId += 1) };
        notifications.set([notification, ...(notifications.get() ?? [])]);
        setTimeout(() => hide(notification), duration);
      },
      clear: () => notifications.set(notifications.get() && []),
    },
  };
}

/** Shows toasts in the window that contains this module's `NotificationContainer`. */
export type NotificationModule = ReturnType<typeof createNotificationModule>['NotificationModule'];

type ContainerProps = {
  children?: ReactNode;
  /** Positions the toasts. By default, they are below the top safe-area inset. */
  style?: StyleProp<ViewStyle>;
};
