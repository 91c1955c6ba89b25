import { REHYDRATE } from 'redux-persist';
import { CLEAR_TOKEN, MASTER_RESET, SET_TOKEN_ONLY } from './appActions';
import type { BoardRecord } from './appSlice';

export const SET_WALLS = '@share/SET_WALLS';
export const SET_PICKED_WALL = '@share/SET_PICKED_WALL';

export const setWalls = (walls: BoardRecord[] | null) =>
  ({ type: SET_WALLS, payload: { walls } }) as const;
export const setPickedWall = (pickedWall: BoardRecord | null) =>
  ({ type: SET_PICKED_WALL, payload: { pickedWall } }) as const;

export type ShareSliceState = { walls: BoardRecord[] | null; pickedWall: BoardRecord | null };
const initialShareState: ShareSliceState = { walls: null, pickedWall: null };

type ShareAction =
  ReturnType<typeof setWalls | typeof setPickedWall> | { type: typeof MASTER_RESET };

export function shareReducer(state = initialShareState, action: ShareAction): ShareSliceState {
  switch (action.type) {
    case MASTER_RESET:
      return initialShareState;
    case SET_WALLS:
    case SET_PICKED_WALL:
      return { ...state, ...action.payload };
    default:
      return state;
  }
}

/** Whether the stored state has been restored. */
export const readyReducer = (state = { rehydrated: false }, action: { type: string }) =>
  action.type === REHYDRATE ? { rehydrated: true } : state;

export const userChangeActions: string[] = [SET_TOKEN_ONLY, CLEAR_TOKEN, MASTER_RESET];

/**
 * Counts sign-ins and sign-outs so that the app can check whether the same user is still signed in when a response
 * arrives. Comparing tokens isn't enough: the token is null both before a sign-in and after the next sign-out.
 */
export const userChangeCountReducer = (count = 0, action: { type: string }) =>
  userChangeActions.includes(action.type) ? count + 1 : count;

const SET_DEBUG_LOCALE = 'debug/setDebugLocale';

export const setDebugLocale = (locale: string | null) =>
  ({ type: SET_DEBUG_LOCALE, payload: locale }) as const;

export type DebugSliceState = { locale: string | null };
const initialDebugState: DebugSliceState = { locale: null };

type DebugAction = ReturnType<typeof setDebugLocale> | { type: typeof MASTER_RESET };

export function debugReducer(state = initialDebugState, action: DebugAction): DebugSliceState {
  switch (action.type) {
    case MASTER_RESET:
      return initialDebugState;
    case SET_DEBUG_LOCALE:
      return { locale: action.payload };
    default:
      return state;
  }
}
