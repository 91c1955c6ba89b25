import { getCurrentServer } from '@/core/connection/connectionConfig';
import { Servers } from '@/core/Servers';

/** The label of an organisation, from whatever a person types or a link holds: "https://Acme.corkel.test/x" is "acme". */
export function organisationLabel(text: string): string {
  const suffixes = [...Object.values(Servers), getCurrentServer()]
    .map((server) => server.tenantedDomainSuffix)
    .filter(Boolean)
    .sort((a, b) => b.length - a.length);
  const address = text.toLowerCase().replaceAll('http://', '').replaceAll('https://', '');
  const suffix = suffixes.find((one) => address.includes(one));
  return address
    .replace(suffix ?? '', '')
    .replace('.corkel', '')
    .replace('.org', '')
    .replace('.dev', '')
    .split('/')[0]!;
}
