/*
 * Shows a scrolling list of buttons, each of which opens one of the developer screens. The rows
 * come from a plain array that is rebuilt on each render, so a new row needs only one more entry
 * there, plus a route of the same name in `DevMenuParams` for the typed `navigate` call to accept
 * it. The component keeps no state of its own.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { DevMenuParams } from '@/core/navigation/routes';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { ScrollView, Text } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

/**
 * `key` becomes the React key of the row, so it must be unique among the entries. With a
 * `subtitle`, a row reads like "Capabilities (Feature Flags)"; without one, it shows the title
 * alone.
 */
type Entry = { key: string; title: string; subtitle?: string; onPress: () => void };

export function DevMenuScreen() {
  const navigation = useNavigation<NativeStackNavigationProp<DevMenuParams>>();

  const entries: Entry[] = [
    {
      key: 'connection-config',
      title: 'Connection Config',
      onPress: () => navigation.navigate('ConnectionConfigScreen'),
    },
    {
      key: 'capabilities',
      title: 'Capabilities',
      subtitle: 'Feature Flags',
      onPress: () => navigation.navigate('CustomizeCapabilitiesScreen'),
    },
    {
      key: 'query-client-cache-debug',
      title: 'Debug Query Client Cache',
      onPress: () => navigation.navigate('QueryClientCacheDebugScreen'),
    },
    {
      key: 'locale-config',
      title: 'Locale Config',
      onPress: () => navigation.navigate('LocaleConfigScreen'),
    },
  ];

  return (
    <ScrollView contentContainerClassName="p-4 gap-3">
      {entries.map(({ key, title, subtitle, onPress }) => (
        <PressableOpacity
          key={key}
          accessibilityRole="button"
          className="min-h-14 justify-center rounded-2xl bg-light-ui-100 px-4 py-3 dark:bg-dark-ui-200"
          onPress={onPress}
        >
          <AppText variant="body-copy">
            {title}
            {subtitle && (
              <Text className="text-dark-text-300 dark:text-light-text-300">{` (${subtitle})`}</Text>
            )}
          </AppText>
        </PressableOpacity>
      ))}
    </ScrollView>
  );
}
