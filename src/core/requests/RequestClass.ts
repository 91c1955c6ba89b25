import { hostUrl } from '../connection/hostUrl';
import { failureText } from '../failureText';
import { Servers } from '../Servers';
import { validateURL, validCorkelURL } from './addresses';
import { showMessage, response } from './alerts';
import { getApp, getDomain, getTenant, headers, host, url, userPage } from './identity';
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
 * The older screens' way to the service. It keeps nothing, and none of its functions needs `this`:
 * they are handed around as callbacks. Some have no caller.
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
  redirectUriHost: () => hostUrl(getDomain()),
  getTenantedHostDisplayName: () => getTenant().split('.')[0],
  isDevelopmentMode: () =>
    [Servers.dev, Servers.staging].some(
      // A product build names no such hosts, and every text holds the empty one.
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
    if (MultipartRequest.requestReview) MultipartRequest.requestReview();
    else console.warn('[Request] RNRequest has not such method!');
  },
  openSettingsMenu() {
    if (MultipartRequest.openSettingsMenu) MultipartRequest.openSettingsMenu();
    else console.warn('[Request] RNRequest has no such method!');
  },
};
