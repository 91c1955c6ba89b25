import { alert, extractString, response } from './alerts';
import { getApp, getDomain, getTenant, headers, host, url, userPage } from './identity';
import { del, delSync, get, post, put } from './json';

/**
 * The older screens' way to the service. It keeps nothing, and none of its functions needs `this`:
 * they are handed around as callbacks.
 */
export const RequestClass = {
  protocol: 'https',
  get app() {
    return getApp();
  },
  get user() {
    return getApp().user;
  },
  get userId() {
    return getApp().user?.id;
  },
  get token() {
    return getApp().token;
  },
  get domain() {
    return getDomain();
  },
  get tenant() {
    return getTenant();
  },
  get uri() {
    return host();
  },

  host,
  userPage,
  headers,
  url,

  get,
  post,
  put,
  del,
  delSync,

  alert,
  extractString,
  response,
};
