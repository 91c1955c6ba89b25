import { act, renderHook } from '@testing-library/react-native';
import { getCurrentTenant } from '@/core/connection/connectionConfig';
import { ApiClientProvider } from '@/core/rest/ApiClientProvider';
import { useMutableConnectionConfig } from './useMutableConnectionConfig';

it('selects the latest choice, regardless of the order of the replies', async () => {
  const sendReply: Record<string, () => void> = {};
  globalThis.fetch = jest.fn((address) => {
    const label = new URL(String(address)).searchParams.get('subdomain')!;
    const reply = Response.json([{ id: label.length, domain_name: `${label}.corkel.test` }]);
    return new Promise<Response>((resolve) => (sendReply[label] = () => resolve(reply)));
  });
  const { result } = renderHook(useMutableConnectionConfig, {
    wrapper: ({ children }) => <ApiClientProvider host="corkel.test">{children}</ApiClientProvider>,
  });
  const { updateTenant, resetToNativeTenant } = result.current;

  const lookups = [updateTenant('acme'), updateTenant('riverside')];
  await act(async () => {
    sendReply.riverside!();
    sendReply.acme!();
    await Promise.all(lookups);
  });
  expect(getCurrentTenant()?.domainName).toBe('riverside.corkel.test');

  const lateLookup = updateTenant('acme');
  await act(async () => {
    resetToNativeTenant();
    sendReply.acme!();
    await lateLookup;
  });
  expect(getCurrentTenant()).toBeNull();
});
