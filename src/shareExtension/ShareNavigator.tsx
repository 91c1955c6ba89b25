import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { buildNavigationTheme } from '@/ui/theme/buildNavigationTheme';
import { useTheme } from '@/ui/theme/useTheme';
import { AndroidShareExtension } from './AndroidShareExtension';

const Stack = createNativeStackNavigator();

export const ShareNavigator = () => (
  <NavigationContainer theme={buildNavigationTheme(useTheme())}>
    <Stack.Navigator screenOptions={{ headerShown: false, presentation: 'fullScreenModal' }}>
      <Stack.Screen name="AndroidShareExtension" component={AndroidShareExtension} />
    </Stack.Navigator>
  </NavigationContainer>
);
