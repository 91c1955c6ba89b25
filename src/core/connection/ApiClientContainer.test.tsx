import { act, render } from '@testing-library/react-native';
import { setTokenOnly } from '../store/appActions';
import { createTestStore } from '../store/createTestStore.testing';
import type { AppStore } from '../store/state';
import { bindStore } from '../store/store';
import { ApiClientContainer, getApiClient } from './ApiClientContainer';

it('gives code outside React a client with the current token, even after one of two containers has unmounted', () => {
  const store = createTestStore(function* () {});
  bindStore(store as unknown as AppStore);
  const token = () => new Headers(getApiClient().options?.injectedHeaders).get('Authorization');
  render(<ApiClientContainer>{null}</ApiClientContainer>);
  const share = render(<ApiClientContainer>{null}</ApiClientContainer>);

  act(() => void store.dispatch(setTokenOnly({ token: 'ada' })));
  share.unmount();
  expect(token()).toBe('Bearer ada');
});
