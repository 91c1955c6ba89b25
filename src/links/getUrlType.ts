import { isUserContentUrl } from '@/api/boards/wallUrl';
import { Settings } from '@/core/Settings';
import { configuration } from '@/platform/configuration';

export enum UrlType {
  NONE,
  HOME,
  RESET_PASSWORD,
  KINDLE_LOGIN,
  SKOLETUBE_LOGIN,
  TODAY_EXTENSION,
  HELP_DOCS,
  CORKEL_APP,
  UNKNOWN,
  DELETE_ACCOUNT,
  ACCEPT_INVITE,
}

/** The iOS Today extension adds these strings to the links that it opens. */
const EVENTS = {
  TODAY_EXT_OPEN_CORKEL: 'today_extension_ios',
  TODAY_EXT_IDENTIFIER: 'today_extension_ios=yes',
};

const { helpUrl, helpHostName } = configuration;
const helpHosts = [helpHostName, URL.canParse(helpUrl) ? new URL(helpUrl).host : ''];

/** Determines a link's type from its text alone, without a request. */
export function getUrlType(url: string): UrlType {
  if (url.includes('settings/delete')) return UrlType.DELETE_ACCOUNT;
  if (url.includes('/_/invite')) return UrlType.ACCEPT_INVITE;
  if (helpHosts.some((host) => host && url.includes(host))) return UrlType.HELP_DOCS;
  if (isUserContentUrl(url)) return UrlType.CORKEL_APP;
  if (url.includes('auth/reset_password')) return UrlType.RESET_PASSWORD;
  if (Settings.isKindle() && url.includes('/auth')) return UrlType.KINDLE_LOGIN;
  if (url.includes('skoletube')) return UrlType.SKOLETUBE_LOGIN;
  if (url.includes(EVENTS.TODAY_EXT_IDENTIFIER)) return UrlType.TODAY_EXTENSION;
  return isHomepageURL(url) ? UrlType.HOME : UrlType.CORKEL_APP;
}

/** Returns whether the URL has no path. */
const isHomepageURL = (url: string) =>
  url
    .replace(/^(\w+:)?\/\//, '')
    .split('/')
    .filter(Boolean).length === 1;
