import { configuration } from '@/platform/configuration';

export type ServerConfig = {
  rootHostName: string;
  /** The end of each organisation's host name, such as ".corkel.test" in "riverside.corkel.test". */
  tenantedDomainSuffix: string;
  apiClientInjectedHeaders?: Record<string, string>;
};

/** The built-in servers. The developer menu lists them in this order. */
export const Servers = {
  live: {
    rootHostName: configuration.rootHost,
    tenantedDomainSuffix: configuration.tenantSuffix,
  },
  dev: {
    rootHostName: configuration.developmentRootHost,
    tenantedDomainSuffix: configuration.developmentTenantSuffix,
  },
  staging: {
    rootHostName: configuration.stagingRootHost,
    tenantedDomainSuffix: configuration.developmentTenantSuffix,
    apiClientInjectedHeaders: {
      'CF-Access-Client-Secret': configuration.accessGatewayClientSecret,
      'CF-Access-Client-Id': configuration.accessGatewayClientId,
    },
  },
} satisfies Record<string, ServerConfig>;
