import { replaceEqualDeep } from '@tanstack/react-query';
import { Settings } from '../Settings';
import * as actions from './appActions';
import { initialAppState, type AppSliceState } from './appSlice';
import {
  addCreatedBoard,
  mergeLists,
  archiveBoard,
  unarchiveBoard,
  removeBoard,
  replaceBoard,
} from './boardLists';

const noRequestAccess = initialAppState.requestAccess;

export function appReducer(
  state: AppSliceState = initialAppState,
  action: actions.AppAction,
): AppSliceState {
  switch (action.type) {
    case actions.MASTER_RESET:
      return initialAppState;

    case actions.CLEAR_USER:
      return { ...state, user: null };
    case actions.CLEAR_TOKEN:
      return { ...state, token: null };
    case actions.SET_AUTH_LANG:
      return { ...state, authLang: action.payload.lang };
    case actions.OPEN_AUTHENTICATION_SCREEN:
      return { ...state, authScreen: action.payload.mode };

    case actions.CLEAR_HOST_NAME:
      return { ...state, hostName: null };
    case actions.SET_HTTP:
      return { ...state, hostHTTP: action.payload.http };
    case actions.CLEAR_HTTP:
      return { ...state, hostHTTP: null };
    case actions.CLEAR_TENANTED_HOST_NAME:
      // Use the main host, which means that no organisation is selected.
      return { ...state, tenantedHostName: Settings.HOST_NAME };
    case actions.CLEAR_SERVER:
      return { ...state, server: { ...state.server, host: null, http: null } };

    case actions.SET_DEFERRED_LINK:
      return { ...state, deferredLink: action.payload.link };
    case actions.CLEAR_DEFERRED_LINK:
      return { ...state, deferredLink: null };
    case actions.REQUEST_ACCESS:
      return { ...state, requestAccess: { ...action.payload } };
    case actions.CLEAR_REQUEST_ACCESS_FLOW_TYPE:
      return { ...state, requestAccess: { ...state.requestAccess, flowType: null } };
    case actions.CLEAR_REQUEST_ACCESS:
      return { ...state, requestAccess: noRequestAccess };
    case actions.SET_INITIAL_LAUNCH:
      return { ...state, isInitialLaunch: false };
    case actions.SET_SEARCH_SECTION:
      return { ...state, lastSearchSection: action.payload.section };

    // The payloads of these actions have the same fields as the state, so merge them into it.
    case actions.SET_USER:
    case actions.SET_TOKEN_ONLY:
    case actions.SET_LOGIN_PROCESS:
    case actions.SET_REFERRAL_CODE:
    case actions.SET_HOST_NAME:
    case actions.SET_TENANTED_HOST_NAME:
    case actions.SET_ROOT_HOST_NAME:
    case actions.SET_SERVER_STATUS:
    case actions.SET_UPDATE_AVAILABLE:
    case actions.SET_REVIEW_DATA:
    case actions.SET_CORKELS:
      // Reuse the old objects if the service returned the same data so that screens don't re-render.
      return replaceEqualDeep(state, { ...state, ...action.payload });

    case actions.CLEAR_CORKELS:
      return { ...state, corkels: initialAppState.corkels };
    case actions.ADD_FOLDERS: {
      const corkels = mergeLists(state.corkels, action.payload.folders);
      return { ...state, corkels };
    }
    case actions.ADD_CREATED_CORKEL:
      return { ...state, corkels: addCreatedBoard(state.corkels, action.payload.created) };
    case actions.ARCHIVE_CORKEL:
      return { ...state, corkels: archiveBoard(state.corkels, action.payload.id) };
    case actions.UNARCHIVE_CORKEL:
      return { ...state, corkels: unarchiveBoard(state.corkels, action.payload.id) };
    case actions.DELETE_CORKEL:
      return { ...state, corkels: removeBoard(state.corkels, action.payload.id) };
    case actions.UPDATE_CORKEL:
      return { ...state, corkels: replaceBoard(state.corkels, action.payload.corkel) };

    default:
      return state;
  }
}
