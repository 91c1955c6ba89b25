import { getCurrentServer } from '@/core/connection/connectionConfig';
import { Servers } from '@/core/Servers';

/**
 * Returns an organisation's subdomain from a link or from text that the user typed: "https://Acme.corkel.test/x"
 * becomes "acme".
 */
export function getOrganisationSubdomain(text: string): string {
  const suffixes = [...Object.values(Servers), getCurrentServer()]
    .map((server) => server.tenantedDomainSuffix)
    .filter(Boolean)
    .sort((a, b) => b.length - a.length);
  const address = text.toLowerCase().replaceAll('http://', '').replaceAll('https://', '');
  const suffix = suffixes.find((candidate) => address.includes(candidate));
  return address
    .replace(suffix ?? '', '')
    .replace('.corkel', '')
    .replace('.org', '')
    .replace('.dev', '')
    .split('/')[0]!;
}
