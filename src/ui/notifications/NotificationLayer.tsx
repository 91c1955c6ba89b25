import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { View } from '../primitives';
import { useTailwind } from '../theme/TailwindContainer';
import type { ShownNotification } from './createNotificationModule';
import { NotificationItem } from './NotificationItem';

type NotificationLayerProps = {
  notifications: ShownNotification[];
  onPress: (notification: ShownNotification) => void;
  style?: StyleProp<ViewStyle>;
};

export function NotificationLayer({ notifications, onPress, style }: NotificationLayerProps) {
  const { top } = useSafeAreaInsets();
  const tailwind = useTailwind();
  const firstMargin = style ? undefined : 'mt-4';

  return (
    <View
      pointerEvents="box-none"
      accessibilityLiveRegion="polite"
      collapsable={false}
      className="absolute self-center w-full"
      style={[{ top }, style]}
    >
      {notifications.map((notification, index) => (
        <NotificationItem
          {...notification}
          key={notification.id}
          style={[notification.style, tailwind(index === 0 ? firstMargin : 'mt-2')]}
          onPress={() => onPress(notification)}
        />
      ))}
    </View>
  );
}
