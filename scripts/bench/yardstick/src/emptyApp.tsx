// An empty app to compare Corkel with: one text inside the providers that apps of this kind usually have. Don't add any
// packages here, or Corkel would seem to have become faster.
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';

const store = createStore(() => ({}));
const queryClient = new QueryClient();
const Stack = createNativeStackNavigator();

const Screen = () => <Text>Yardstick</Text>;

registerRootComponent(() => (
  <Provider store={store}>
    <QueryClientProvider client={queryClient}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Screen" component={Screen} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>
  </Provider>
));
