import { NavigationContext } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { createTestStore } from '@/core/store/createTestStore.testing';
import { bindStore } from '@/core/store/store';
import { aWall } from '@/records/records.testing';
import { SurfaceContext, type SurfaceContextValue } from '@/surface/state/SurfaceContext';
import { CorkelScreenContainer } from './CorkelScreenContainer';

it('requests access at the URL that the user opened, not at one from a foreign host’s record', async () => {
  const store = createTestStore(function* () {});
  bindStore(store as never);
  const navigation = {
    replace: jest.fn(),
    isFocused: () => true,
    getParent() {},
    addListener: () => () => {},
  };
  const url = 'https://foreign.test/a/b';
  const props = { navigation, route: { params: { corkel: aWall(), url } } };
  const surface = { state: {}, refusal: 'This corkel is private.', canRequestAccess: true };
  render(
    <Provider store={store}>
      <NavigationContext value={navigation as never}>
        <SurfaceContext value={surface as SurfaceContextValue}>
          <CorkelScreenContainer
            {...(props as unknown as ComponentProps<typeof CorkelScreenContainer>)}
          />
        </SurfaceContext>
      </NavigationContext>
    </Provider>,
  );
  fireEvent.press(await screen.findByRole('button', { name: 'Request access' }));
  expect(navigation.replace).toHaveBeenCalledWith(
    'BlankScreen',
    expect.objectContaining({ uri: url }),
  );
});
