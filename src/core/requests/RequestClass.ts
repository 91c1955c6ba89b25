/*
 * Gathers the functions for requests, lookups, alerts, uploads and files from their own modules
 * into one object, and keeps no state itself. The user, token and hosts are getters that ask the
 * store and the connection again at each access. Copying the object by spreading it would freeze
 * them at their current values.
 */
import { hostUrl } from '../connection/hostUrl';
import { failureText } from '../failureText';
import { Servers } from '../Servers';
import { validateURL, validCorkelURL } from './addresses';
import { showMessage, response } from './alerts';
import {
  getAppSlice,
  getRootHost,
  getTenantHost,
  headers,
  host,
  url,
  userPage,
} from './hostAndHeaders';
import {
  getFileName,
  getFileSize,
  deleteTempFiles,
  removeFilePrefix,
  sanitizeFileName,
} from './files';
import { del, delSync, get, post, put } from './json';
import { fetchTenantData, findCorkel, getCorkel, search, whois } from './lookups';
import { MultipartRequest } from './MultipartRequest';
import { multiPartPost, multiPartPostIOS, parseFetchBlobResponse } from './uploads';

/**
 * Sends requests for the older screens. These functions must not use `this`, because some screens pass them on as
 * callbacks.
 */
export const RequestClass = {
  protocol: 'https',
  // A plain field would be read once, when this module loads, and would miss a later sign-in.
  get app() {
    return getAppSlice();
  },
  get user() {
    return getAppSlice().user;
  },
  get userId() {
    // Undefined while nobody is signed in.
    return getAppSlice().user?.id;
  },
  get token() {
    return getAppSlice().token;
  },
  get domain() {
    return getRootHost();
  },
  get tenant() {
    return getTenantHost();
  },
  get uri() {
    return host();
  },

  host,
  redirectUriHost: () => hostUrl(getRootHost()),
  // For example, `riverside.corkel.test` gives `riverside`.
  getTenantedHostDisplayName: () => getTenantHost().split('.')[0],
  // Searches within the address instead of comparing it, because `host()` also contains the scheme
  // and possibly a tenant's subdomain.
  isDevelopmentMode: () =>
    [Servers.dev, Servers.staging].some(
      // Skip empty host names, which a production build can have, because `includes('')` is always true.
      ({ rootHostName }) => rootHostName !== '' && host().includes(rootHostName),
    ),
  userPage,
  headers,
  url,

  get,
  post,
  put,
  del,
  delSync,

  whois,
  fetchTenantData,
  search,
  getCorkel,
  findCorkel,
  validCorkelURL,
  validateURL,

  alert: showMessage,
  extractString: failureText,
  response,

  multiPartPost,
  multiPartPostIOS,
  parseFetchBlobResponse,
  sanitizeFileName,
  removeFilePrefix,
  getFileName,
  getFileSize,
  deleteTempFiles,

  requestReview() {
    // The method is optional: the JavaScript replacement for the native module has it only on iOS,
    // so on other platforms this just logs a warning.
    if (MultipartRequest.requestReview) MultipartRequest.requestReview();
    else console.warn('[Request] RNRequest has not such method!');
  },
  openSettingsMenu() {
    if (MultipartRequest.openSettingsMenu) MultipartRequest.openSettingsMenu();
    else console.warn('[Request] RNRequest has no such method!');
  },
};
