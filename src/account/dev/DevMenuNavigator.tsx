import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { DevMenuParams } from '@/core/navigation/routes';
import { navigatorHeader } from '@/platform/navigatorHeader';
import { SafeAreaView } from '@/ui/primitives';
import { ConnectionConfigScreen } from './ConnectionConfigScreen';
import { CustomServerScreen } from './CustomServerScreen';
import { CustomizeCapabilitiesScreen } from './CustomizeCapabilitiesScreen';
import { DevMenuScreen } from './DevMenuScreen';
import { HeaderTextButton } from './HeaderTextButton';
import { LocaleConfigScreen } from './LocaleConfigScreen';
import { maskSecrets } from './maskSecrets';
import { QueryClientCacheDebugScreen } from './QueryClientCacheDebugScreen';
import { QueryClientCacheInspectScreen } from './QueryClientCacheInspectScreen';

const Stack = createNativeStackNavigator<DevMenuParams>();

/** This menu isn't translated, because only developers see it. */
export function DevMenuNavigator() {
  return (
    <Stack.Navigator
      screenOptions={{ header: navigatorHeader }}
      screenLayout={({ children }) => (
        <SafeAreaView edges={['bottom', 'left', 'right']} className="flex-1">
          {children}
        </SafeAreaView>
      )}
    >
      <Stack.Screen
        name="DevMenuScreen"
        component={DevMenuScreen}
        options={({ navigation }) => ({
          title: 'Dev Menu',
          headerLeft: ({ tintColor }) => (
            <HeaderTextButton
              title="Close"
              color={tintColor}
              className="me-2"
              onPress={() => navigation.goBack()}
            />
          ),
        })}
      />
      <Stack.Screen
        name="ConnectionConfigScreen"
        component={ConnectionConfigScreen}
        options={{ title: 'Connection Config' }}
      />
      <Stack.Screen
        name="CustomServerScreen"
        component={CustomServerScreen}
        options={{ title: 'Custom Server' }}
      />
      <Stack.Screen
        name="CustomizeCapabilitiesScreen"
        component={CustomizeCapabilitiesScreen}
        options={{ title: 'Capabilities' }}
      />
      <Stack.Screen
        name="QueryClientCacheDebugScreen"
        component={QueryClientCacheDebugScreen}
        options={{ title: 'Query Client Cache' }}
      />
      <Stack.Screen
        name="QueryClientCacheInspectScreen"
        component={QueryClientCacheInspectScreen}
        options={({ route }) => ({ title: maskSecrets(route.params.queryHash) })}
      />
      <Stack.Screen
        name="LocaleConfigScreen"
        component={LocaleConfigScreen}
        options={{ title: 'Locale Config' }}
      />
    </Stack.Navigator>
  );
}
