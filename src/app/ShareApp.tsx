import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import { AppContainer, providerProps } from './AppContainer';
import { PlaceholderScreen } from './PlaceholderScreen';

const Stack = createNativeStackNavigator();

/** What opens when another app shares something with this one. */
export const ShareApp = () => (
  <AppContainer {...providerProps}>
    <TailwindContainer>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false, presentation: 'fullScreenModal' }}>
          <Stack.Screen name="AndroidShareExtension" component={PlaceholderScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </TailwindContainer>
  </AppContainer>
);
