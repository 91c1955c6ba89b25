import { combineReducers } from 'redux';
import { emptyWebViewSurfaceState, type WebViewSurfaceState } from './webViewSurfaceState';

export type Contributor = { id: number | string; [field: string]: unknown };
type ActiveContributors = ReadonlyMap<Contributor['id'], Contributor>;

export const updateActiveContributors = (payload: { contributors: Contributor[] }) =>
  ({ type: '@corkel/activeContributors/updateActiveContributors', payload }) as const;
export const updateWebViewSurfaceState = (payload: { surfaceState: WebViewSurfaceState }) =>
  ({ type: '@corkel/webview/updateWebViewSurfaceState', payload }) as const;
export const clearExpandedPost = () => ({ type: '@corkel/webview/clearExpandedPost' }) as const;

export type CorkelAction = ReturnType<
  typeof updateActiveContributors | typeof updateWebViewSurfaceState | typeof clearExpandedPost
>;

function activeContributors(
  state: ActiveContributors = new Map(),
  action: CorkelAction,
): ActiveContributors {
  switch (action.type) {
    case '@corkel/activeContributors/updateActiveContributors':
      return new Map(
        action.payload.contributors.map((contributor) => [contributor.id, contributor]),
      );
    default:
      return state;
  }
}

function webViewSurfaceState(
  state = emptyWebViewSurfaceState,
  action: CorkelAction,
): WebViewSurfaceState {
  switch (action.type) {
    case '@corkel/webview/updateWebViewSurfaceState':
      return action.payload.surfaceState;
    case '@corkel/webview/clearExpandedPost':
      return { ...state, expandedPostData: {} };
    default:
      return state;
  }
}

/** Stores the data that a board's web page sends to the app. Each open board has its own state. */
export const corkelReducer = combineReducers({ activeContributors, webViewSurfaceState });

export type CorkelState = ReturnType<typeof corkelReducer>;

export const initialCorkelState: CorkelState = corkelReducer(undefined, {
  type: '@corkel/INIT',
} as never);
