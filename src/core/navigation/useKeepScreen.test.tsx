import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { navigationRef } from './service';
import { useKeepScreen } from './useKeepScreen';

const Stack = createNativeStackNavigator();
const Blank = () => null;

it.each([
  [true, ['Board', 'Board', 'LinkedBoard'], ['Dashboard', 'Board', 'Board']],
  [false, ['Board', 'Board', 'LinkedBoard'], ['Dashboard']],
  [true, ['LinkedBoard', 'Board'], ['Dashboard']],
])(
  'with hasUnfinishedWork=%s, leaving the last of %j returns to %j',
  (isUnfinished, open, left) => {
    function Board() {
      useKeepScreen(isUnfinished);
      return null;
    }
    render(
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="Dashboard" component={Blank} />
          <Stack.Screen name="Board" component={Board} />
          <Stack.Screen name="LinkedBoard" component={Blank} />
        </Stack.Navigator>
      </NavigationContainer>,
    );
    const dispatch = (action: { type: string }) => act(() => navigationRef.dispatch(action));
    for (const name of open) dispatch(StackActions.push(name));
    dispatch(StackActions.popToTop());
    expect(navigationRef.getRootState()!.routes.map(({ name }) => name)).toEqual(left);
  },
);
