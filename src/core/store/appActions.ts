import type { CredentialsError } from '@/records/signInReplies';
import type { LoginMode } from '../navigation/routes';
import type { BoardLists, BoardRecord, StoredUser } from './appSlice';
import type {
  AppleSignIn,
  AuthServicesLookup,
  GoogleSignIn,
  MicrosoftSignIn,
  SkoletubeSignIn,
  TenantLookup,
} from './signInPayloads';

export const SET_USER = '@app/SET_USER';
export const CLEAR_USER = '@app/CLEAR_USER';
export const SET_TOKEN_ONLY = '@app/SET_TOKEN_ONLY';
export const CLEAR_TOKEN = '@app/CLEAR_TOKEN';
export const SET_TOKEN_AND_USER = '@app/SET_TOKEN_AND_USER';
export const FETCH_USER = '@saga/FETCH_USER';
export const SET_LOGIN_PROCESS = '@app/SET_LOGIN_PROCESS';
export const LOGOUT = '@app/LOGOUT';
export const MASTER_RESET = '@app/MASTER_RESET';
export const AUTHENTICATE_USER = '@app/AUTHENTICATE_USER';
export const SIGN_UP_USER = '@app/SIGN_UP_USER';
export const AUTHENTICATE_SERVICES = '@app/AUTHENTICATE_SERVICES';
export const GET_TENANT_DETAIL = '@app/GET_TENANT_DETAIL';
export const AUTHENTICATE_APPLE = '@app/AUTHENTICATE_APPLE';
export const AUTHENTICATE_GOOGLE = '@app/AUTHENTICATE_GOOGLE';
export const AUTHENTICATE_MICROSOFT = '@app/AUTHENTICATE_MICROSOFT';
export const AUTHENTICATE_SKOLETUBE = '@app/AUTHENTICATE_SKOLETUBE';
export const SET_AUTH_LANG = '@app/SET_AUTH_LANG';
export const OPEN_AUTHENTICATION_SCREEN = '@app/OPEN_AUTHENTICATION_SCREEN';
export const SET_REFERRAL_CODE = '@app/SET_REFERRAL_CODE';

export const SET_HOST_NAME = '@app/SET_HOST_NAME';
export const CLEAR_HOST_NAME = '@app/CLEAR_HOST_NAME';
export const SET_HTTP = '@app/SET_HTTP';
export const CLEAR_HTTP = '@app/CLEAR_HTTP';
export const SET_TENANTED_HOST_NAME = '@app/SET_TENANTED_HOST_NAME';
export const CLEAR_TENANTED_HOST_NAME = '@app/CLEAR_TENANTED_HOST_NAME';
export const SET_ROOT_HOST_NAME = '@app/SET_ROOT_HOST_NAME';
export const SET_SERVER = '@app/SET_SERVER';
export const CLEAR_SERVER = '@app/CLEAR_SERVER';
export const SET_SERVER_STATUS = '@app/SET_SERVER_STATUS';

export const SET_DEFERRED_LINK = '@app/SET_DEFERRED_LINK';
export const CLEAR_DEFERRED_LINK = '@app/CLEAR_DEFERRED_LINK';
export const REQUEST_ACCESS = '@app/REQUEST_ACCESS';
export const CLEAR_REQUEST_ACCESS_FLOW_TYPE = '@app/CLEAR_REQUEST_ACCESS_FLOW_TYPE';
export const CLEAR_REQUEST_ACCESS = '@app/CLEAR_REQUEST_ACCESS';
export const SET_INITIAL_LAUNCH = '@app/SET_INITIAL_LAUNCH';
export const SET_UPDATE_AVAILABLE = '@app/SET_UPDATE_AVAILABLE';
export const SET_REVIEW_DATA = '@app/SET_REVIEW_DATA';
export const SET_SEARCH_SECTION = '@app/SET_SEARCH_SECTION';

export const SET_CORKELS = '@app/SET_CORKELS';
export const CLEAR_CORKELS = '@app/CLEAR_CORKELS';
export const ADD_FOLDERS = '@app/ADD_FOLDERS';
export const ADD_CREATED_CORKEL = '@app/ADD_CREATED_CORKEL';
export const ARCHIVE_CORKEL = '@app/ARCHIVE_CORKEL';
export const UNARCHIVE_CORKEL = '@app/UNARCHIVE_CORKEL';
export const DELETE_CORKEL = '@app/DELETE_CORKEL';
export const UPDATE_CORKEL = '@app/UPDATE_CORKEL';
export const CLEAR_EXTRACTED_CORKELS = '@app/CLEAR_EXTRACTED_CORKELS';

export const setUser = (payload: { user: StoredUser | null }) =>
  ({ type: SET_USER, payload }) as const;
export const clearUser = () => ({ type: CLEAR_USER }) as const;
export const setTokenOnly = (payload: { token: string }) =>
  ({ type: SET_TOKEN_ONLY, payload }) as const;
export const clearToken = () => ({ type: CLEAR_TOKEN }) as const;
export const setTokenAndUser = (payload: { token: string }) =>
  ({ type: SET_TOKEN_AND_USER, payload }) as const;
/**
 * Fetches the signed-in user. Set `isQuiet` if the user isn't waiting for this, so that a failed request shows no
 * alert.
 */
export const fetchUser = ({ isQuiet = false } = {}) =>
  ({ type: FETCH_USER, payload: { isQuiet } }) as const;
export const setLoginProcess = (payload: { logInProcess: 'NONE' | 'ONGOING' }) =>
  ({ type: SET_LOGIN_PROCESS, payload }) as const;
export const logout = () => ({ type: LOGOUT }) as const;
export const masterReset = () => ({ type: MASTER_RESET }) as const;
export const setAuthLang = (payload: { lang: string }) =>
  ({ type: SET_AUTH_LANG, payload }) as const;
export const openAuthenticationScreen = (payload: { mode: string | null }) =>
  ({ type: OPEN_AUTHENTICATION_SCREEN, payload }) as const;
export const setReferralCode = (payload: { referralCode: string | null }) =>
  ({ type: SET_REFERRAL_CODE, payload }) as const;

// Some of these sign-in actions contain callbacks, which the sagas call to report the result to the screen.
export const getTenantDetails = (payload: TenantLookup) =>
  ({ type: GET_TENANT_DETAIL, payload }) as const;
export const authenticateServices = (payload: AuthServicesLookup) =>
  ({ type: AUTHENTICATE_SERVICES, payload }) as const;
/** `handleError` is called if the service refuses the sign-in. */
export const authenticateUser = (
  user: StoredUser | null,
  tenantId: number,
  email: string,
  password: string,
  loginMode: LoginMode | undefined,
  handleError: (reply: CredentialsError) => void,
) =>
  ({
    type: AUTHENTICATE_USER,
    payload: { user, tenantId, email, password, loginMode, handleError },
  }) as const;
export const signupUser = (
  tenantId: number,
  email: string,
  password: string,
  handleError: (reply: CredentialsError) => void,
) => ({ type: SIGN_UP_USER, payload: { tenantId, email, password, handleError } }) as const;
export const authenticateApple = (payload: AppleSignIn) =>
  ({ type: AUTHENTICATE_APPLE, payload }) as const;
export const authenticateGoogle = (payload: GoogleSignIn) =>
  ({ type: AUTHENTICATE_GOOGLE, payload }) as const;
export const authenticateMicrosoft = (payload: MicrosoftSignIn) =>
  ({ type: AUTHENTICATE_MICROSOFT, payload }) as const;
export const authenticateSkoletube = (payload: SkoletubeSignIn) =>
  ({ type: AUTHENTICATE_SKOLETUBE, payload }) as const;

export const setHostName = (payload: { hostName: string | null }) =>
  ({ type: SET_HOST_NAME, payload }) as const;
export const clearHostName = () => ({ type: CLEAR_HOST_NAME }) as const;
export const setHttp = (payload: { http: string | null }) => ({ type: SET_HTTP, payload }) as const;
export const clearHttp = () => ({ type: CLEAR_HTTP }) as const;
export const setTenantedHostName = (payload: { tenantedHostName: string | null }) =>
  ({ type: SET_TENANTED_HOST_NAME, payload }) as const;
export const clearTenantedHostName = () => ({ type: CLEAR_TENANTED_HOST_NAME }) as const;
export const setRootHostName = (payload: { rootHostName: string }) =>
  ({ type: SET_ROOT_HOST_NAME, payload }) as const;
export const setServer = (payload: { host: string | null; http: string | null }) =>
  ({ type: SET_SERVER, payload }) as const;
export const clearServer = () => ({ type: CLEAR_SERVER }) as const;
export const setServerStatus = (payload: { serverStatus: number }) =>
  ({ type: SET_SERVER_STATUS, payload }) as const;

export const setDeferredLink = (payload: { link: string | null }) =>
  ({ type: SET_DEFERRED_LINK, payload }) as const;
export const clearDeferredLink = () => ({ type: CLEAR_DEFERRED_LINK }) as const;
export const requestAccess = (
  flowType: 'login' | 'signup' | null,
  url: string | null,
  followedBy?: StoredUser['id'],
) => ({ type: REQUEST_ACCESS, payload: { flowType, url, followedBy } }) as const;
export const clearRequestAccessFlowType = () => ({ type: CLEAR_REQUEST_ACCESS_FLOW_TYPE }) as const;
export const clearRequestAccess = () => ({ type: CLEAR_REQUEST_ACCESS }) as const;
export const setInitialLaunch = () => ({ type: SET_INITIAL_LAUNCH }) as const;
export const setUpdateAvailable = (payload: { updateAvailable: boolean }) =>
  ({ type: SET_UPDATE_AVAILABLE, payload }) as const;
export const setReviewData = (payload: {
  review: { downloaded: string; version: string; clicked: boolean; shown: boolean };
}) => ({ type: SET_REVIEW_DATA, payload }) as const;
export const setSearchSection = (payload: { section: string }) =>
  ({ type: SET_SEARCH_SECTION, payload }) as const;

export const setCorkels = (payload: { corkels: BoardLists }) =>
  ({ type: SET_CORKELS, payload }) as const;
export const clearCorkels = () => ({ type: CLEAR_CORKELS }) as const;
export const addFolders = (payload: { folders: Record<string, BoardRecord[] | null> }) =>
  ({ type: ADD_FOLDERS, payload }) as const;
export const addCreatedCorkel = (payload: { created: BoardRecord }) =>
  ({ type: ADD_CREATED_CORKEL, payload }) as const;
export const archiveCorkel = (payload: { id: number }) =>
  ({ type: ARCHIVE_CORKEL, payload }) as const;
export const unarchiveCorkel = (payload: { id: number }) =>
  ({ type: UNARCHIVE_CORKEL, payload }) as const;
export const deleteCorkel = (payload: { id: number }) =>
  ({ type: DELETE_CORKEL, payload }) as const;
export const updateCorkel = (payload: { corkel: BoardRecord }) =>
  ({ type: UPDATE_CORKEL, payload }) as const;
export const clearExtractedCorkels = () => ({ type: CLEAR_EXTRACTED_CORKELS }) as const;

export type AppAction = ReturnType<
  | typeof setUser
  | typeof clearUser
  | typeof setTokenOnly
  | typeof clearToken
  | typeof setTokenAndUser
  | typeof fetchUser
  | typeof setLoginProcess
  | typeof logout
  | typeof masterReset
  | typeof setAuthLang
  | typeof openAuthenticationScreen
  | typeof setReferralCode
  | typeof getTenantDetails
  | typeof authenticateServices
  | typeof authenticateUser
  | typeof signupUser
  | typeof authenticateApple
  | typeof authenticateGoogle
  | typeof authenticateMicrosoft
  | typeof authenticateSkoletube
  | typeof setHostName
  | typeof clearHostName
  | typeof setHttp
  | typeof clearHttp
  | typeof setTenantedHostName
  | typeof clearTenantedHostName
  | typeof setRootHostName
  | typeof setServer
  | typeof clearServer
  | typeof setServerStatus
  | typeof setDeferredLink
  | typeof clearDeferredLink
  | typeof requestAccess
  | typeof clearRequestAccessFlowType
  | typeof clearRequestAccess
  | typeof setInitialLaunch
  | typeof setUpdateAvailable
  | typeof setReviewData
  | typeof setSearchSection
  | typeof setCorkels
  | typeof clearCorkels
  | typeof addFolders
  | typeof addCreatedCorkel
  | typeof archiveCorkel
  | typeof unarchiveCorkel
  | typeof deleteCorkel
  | typeof updateCorkel
  | typeof clearExtractedCorkels
>;
