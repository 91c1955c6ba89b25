import { act, renderHook } from '@testing-library/react-native';
import { getCurrentTenant } from '@/core/connection/connectionConfig';
import { ApiClientProvider } from '@/core/rest/ApiClientProvider';
import { useMutableConnectionConfig } from './useMutableConnectionConfig';

it('selects the organisation that was chosen last, however late the answers come', async () => {
  const answers: Record<string, () => void> = {};
  globalThis.fetch = jest.fn((address) => {
    const label = new URL(String(address)).searchParams.get('subdomain')!;
    const reply = Response.json([{ id: label.length, domain_name: `${label}.corkel.test` }]);
    return new Promise<Response>((resolve) => (answers[label] = () => resolve(reply)));
  });
  const { result } = renderHook(useMutableConnectionConfig, {
    wrapper: ({ children }) => <ApiClientProvider host="corkel.test">{children}</ApiClientProvider>,
  });
  const { updateTenant, resetToNativeTenant } = result.current;

  const lookups = [updateTenant('acme'), updateTenant('riverside')];
  await act(async () => {
    answers.riverside!();
    answers.acme!();
    await Promise.all(lookups);
  });
  expect(getCurrentTenant()?.domainName).toBe('riverside.corkel.test');

  const lateLookup = updateTenant('acme');
  await act(async () => {
    resetToNativeTenant();
    answers.acme!();
    await lateLookup;
  });
  expect(getCurrentTenant()).toBeNull();
});
