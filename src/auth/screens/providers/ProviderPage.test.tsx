/*
 * Renders `ProviderPage` with a mocked web view and calls its message handler directly, to check
 * how it treats a repeated token.
 */
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createTestStore } from '@/core/store/createTestStore.testing';
import { ProviderPage } from './ProviderPage';

/**
 * Jest moves `jest.mock` calls to the top of the file and lets their factories use outside
 * variables only if the names start with `mock`.
 */
const mockGoBack = jest.fn();
jest.mock('@/core/navigation/service', () => ({
  ...jest.requireActual('@/core/navigation/service'),
  // The arrow function delays reading `mockGoBack` until the component renders, when it has its
  // value.
  useRootNavigation: () => ({ goBack: mockGoBack }),
}));
jest.mock('@/ui/webView/WebViewAndroid', () => ({ WebViewAndroid: 'WebViewAndroid' }));

it('closes only itself when the page sends its token twice', () => {
  const url = 'https://corkel.test/auth/apple';
  render(
    <Provider store={createTestStore(function* () {})}>
      <ProviderPage label="apple.screen" url={url} loginMode="auth" />
    </Provider>,
  );
  const { onMessage } = screen.getByLabelText('login.webview').props;
  onMessage({ url, data: { access_token: 'token' } });
  onMessage({ url, data: { access_token: 'token' } });
  expect(mockGoBack).toHaveBeenCalledTimes(1);
});
