import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { ApiClientProvider } from '@/core/rest/ApiClientProvider';
import { bindStore } from '@/core/store/store';
import { aUser } from '@/records/records.testing';

/** The service's replies by request, such as "GET /api/7/folders". Use a promise to delay a reply. */
type Replies = Record<string, unknown>;

/** Renders a hook for a signed-in user, with a fake service that returns the given replies. */
export function renderHookForUser<Value>(useValue: () => Value, replies: Replies, user = aUser()) {
  const sent: string[] = [];
  globalThis.fetch = async (address, options) => {
    const { pathname, search } = new URL(String(address));
    const request = `${options?.method} ${pathname}`;
    const line = request + decodeURIComponent(search);
    if (pathname === '/session') return Response.json(user);
    sent.push(line);
    return Response.json(await (replies[line] ?? replies[request]));
  };

  notifyManager.setNotifyFunction((notify) => act(notify));
  const store = createStore(() => ({ app: { token: 'token', user } }));
  bindStore(store as never);
  const queryClient = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <ApiClientProvider host="corkel.test">{children}</ApiClientProvider>
      </QueryClientProvider>
    </Provider>
  );
  return { ...renderHook(useValue, { wrapper }), queryClient, sent };
}
