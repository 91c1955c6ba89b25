import { fetchTenantLoginMethods } from '@/api/organisations/tenants';
import { getApiClient } from '@/core/connection/ApiClientContainer';
import { fetchAndRead } from '@/core/connection/fetchAndRead';
import { throwIfUnavailable } from '@/core/failureText';
import { RequestClass } from '@/core/requests/RequestClass';
import { Servers } from '@/core/Servers';
import { Settings } from '@/core/Settings';
import type { TenantRecord } from '@/records/TenantRecord';
import { signedOutHeaders } from '../signedOutHeaders';

/** Returns the organisation with this host or subdomain, including its sign-in methods. */
export async function findTenant(typedHost: string): Promise<TenantRecord | undefined> {
  const query = new URLSearchParams({
    subdomain: withSuffix(typedHost),
    client_id: Settings.APP_ID,
  });
  const address = `${RequestClass.host()}/api/tenants?${query}`;
  const tenants = await fetchAndRead(address, { headers: signedOutHeaders }, (reply) => {
    throwIfUnavailable(reply);
    return reply.json();
  });
  if (!Array.isArray(tenants) || tenants.length === 0) return undefined;

  const [tenant] = tenants;
  const services = await getApiClient().request(fetchTenantLoginMethods, {
    hostname: tenant.domain_name,
  });
  const loginMethods = 'data' in services && services.data.attributes.loginMethods;
  if (!loginMethods) throw new Error('The service returned no login methods');
  return { ...tenant, loginMethods };
}

function withSuffix(host: string): string {
  const { live, dev } = Servers;
  // A production build may leave the suffix of the development servers empty. Skip an empty suffix, because
  // `includes('')` is always true.
  const hasSuffix = [live, dev].some(
    ({ tenantedDomainSuffix: suffix }) => suffix !== '' && host.includes(suffix),
  );
  return hasSuffix ? host : host + live.tenantedDomainSuffix;
}
