import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { createHostedValue } from '../createHostedValue';
import type { NotificationOptions } from './NotificationItem';
import { NotificationLayer } from './NotificationLayer';

export type Notification = NotificationOptions & { id: number };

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
        const notification = { ...options, id: (count += 1) };
        notifications.set([notification, ...(notifications.get() ?? [])]);
        setTimeout(() => hide(notification), duration);
      },
      clear: () => notifications.set(notifications.get() && []),
    },
  };
}

/** Shows toasts in the window that mounts their container. */
export type NotificationModule = ReturnType<typeof createNotificationModule>['NotificationModule'];

type ContainerProps = {
  children?: ReactNode;
  /** Places the toasts; without one they lie beneath the top safe-area inset. */
  style?: StyleProp<ViewStyle>;
};
