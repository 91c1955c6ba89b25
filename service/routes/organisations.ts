import { developmentSuffix, staticHost, tenantSuffix } from '../configuration';
import type { Data } from '../data/data';
import type { Organisation } from '../data/users';
import type { Router } from '../router';

const organisationRecord = ({
  id,
  label,
  name,
  domainName,
  type,
  signInMethods,
}: Organisation) => ({
  id,
  name,
  membership: 'provisioned',
  domain_name: domainName,
  type,
  is_native: type === 'native',
  is_lti_ready: type === 'school',
  assets: { home_logo: `https://${staticHost}/logos/${label}.png` },
  enable_apple_login: signInMethods.includes('apple'),
  enable_google_login: signInMethods.includes('google'),
  enable_office365_login: signInMethods.includes('microsoft'),
  enable_skoletube_login: signInMethods.includes('skoletube'),
  auto_create_accounts: false,
  alternate_user_domains: '',
  default_wall_privacy: 'private',
});

export function organisationRoutes(router: Router, data: Data) {
  router.get('/api/tenants', ({ query }) => {
    const wanted = (query.get('subdomain') ?? '').toLowerCase();
    return data.organisations
      .filter(({ label, domainName }) =>
        [label, domainName, label + tenantSuffix, label + developmentSuffix].includes(wanted),
      )
      .map(organisationRecord);
  });
}
