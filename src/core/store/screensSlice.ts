import type { Wall } from '@/records/Wall';
import { MASTER_RESET } from './appActions';
import type { StoredUser } from './appSlice';

export const INIT = '@screens/INIT';
export const UPDATE = '@screens/UPDATE';
export const INTERNAL_INIT = '@screens/INTERNAL_INIT';
export const INTERNAL_UPDATE = '@screens/INTERNAL_UPDATE';
export const SET_CURRENT = '@screens/CURRENT';
export const SET = '@screens/SET';
export const RESET = '@screens/RESET';
export const CLEAN = '@screens/CLEAN';
export const ADD_WISH = '@screens/ADD_WISH';
export const DELETE_WISH = '@screens/DEL_WISH';
export const EXPAND_WISH = '@screens/EXP_WISH';

export const ScreenPanel = {
  NONE: null,
  PICKER: 'picker',
  UPLOAD: 'upload',
  EDIT: 'editpanel',
  CELLMENU: 'cellmenu',
  SETTINGS: 'settings',
  MEATBALL: 'meatball',
  PLACES: 'places',
  GOOGLE: 'google',
  CANVAS: 'canvas',
  SHARING: 'sharing',
  CAMERA: 'camera',
  EXPAND: 'expand',
  FORMAT: 'format',
  REMAKE: 'remake',
  MEDIA: 'media',
  INFO: 'info',
  EMBED: 'embed',
  INSERT: 'insert',
  AUDIO: 'audio',
  LMS: 'lms',
  COMMENTS: 'comments',
  MAP_LOCATION_PICKER: 'maplocationpicker',
} as const;
export type ScreenPanel = (typeof ScreenPanel)[keyof typeof ScreenPanel];

type PostRecord = { id: number | string; [key: string]: unknown };

/** The state of a board's screen. It isn't stored on the device. */
export type CorkelScreenState = {
  canShowTextEditor: boolean;
  textEditorState: unknown;
  showUploadView: boolean;
  showInputLink: boolean;
  isNativeView: boolean;
  isUploading: boolean;
  isUserGuest: boolean;
  isUserAdmin: boolean;
  postAttributes: Record<string, unknown>;
  mediaPlayerData: Record<string, unknown>;
  expandPostData: { posts?: PostRecord[]; post_index?: number };
  manifestData: Record<string, unknown>;
  corkel: Wall | undefined;
  luminanceName: string | undefined;
  dominantColor: string | undefined;
  isLoading: boolean;
  isReady: boolean;
  isBookmarked: boolean;
  panel: ScreenPanel;
  wishes: PostRecord[];
  type: string;
  current: number;
};

export const defaultCorkelState: CorkelScreenState = {
  canShowTextEditor: true,
  textEditorState: null,
  showUploadView: false,
  showInputLink: false,
  isNativeView: false,
  isUploading: false,
  isUserGuest: false,
  isUserAdmin: false,
  postAttributes: {},
  mediaPlayerData: {},
  expandPostData: {},
  manifestData: {},
  corkel: undefined,
  luminanceName: '',
  dominantColor: '',
  isLoading: false,
  isReady: false,
  isBookmarked: false,
  panel: null,
  wishes: [],
  type: '',
  current: 0,
};

export type ScreensSliceState = {
  corkels: Record<number, Partial<CorkelScreenState>>;
  /** The ID of the current board, or 0 for none. */
  current: number;
  /** The boards' IDs, with the most recently opened one last. */
  indexes: number[];
};

const initialScreensState: ScreensSliceState = { corkels: {}, current: 0, indexes: [] };

type Fields = Partial<CorkelScreenState>;
type BoardFields = Fields & { current: number };
type BoardAndUser = {
  corkel: Wall;
  user?: StoredUser | null;
  /** The key for the board's state. Defaults to the board's ID. */
  current?: number;
};

export const init = (payload: BoardAndUser) => ({ type: INIT, payload }) as const;
export const update = (payload: BoardAndUser) => ({ type: UPDATE, payload }) as const;
export const internalInit = (payload: BoardFields) => ({ type: INTERNAL_INIT, payload }) as const;
export const internalUpdate = (payload: BoardFields) =>
  ({ type: INTERNAL_UPDATE, payload }) as const;
export const setCurrent = (current: number) =>
  ({ type: SET_CURRENT, payload: { current } }) as const;
export const set = (payload: Fields) => ({ type: SET, payload }) as const;
export const reset = () => ({ type: RESET }) as const;
export const clean = () => ({ type: CLEAN }) as const;
export const addWish = (payload: { wish: PostRecord }) => ({ type: ADD_WISH, payload }) as const;
export const deleteWish = (id: number | string) =>
  ({ type: DELETE_WISH, payload: { id } }) as const;
export const expandWish = (id: number | string) =>
  ({ type: EXPAND_WISH, payload: { id } }) as const;

export type ScreensAction =
  | ReturnType<
      | typeof internalInit
      | typeof internalUpdate
      | typeof setCurrent
      | typeof set
      | typeof reset
      | typeof clean
    >
  | { type: typeof MASTER_RESET };

export function screensReducer(
  state = initialScreensState,
  action: ScreensAction,
): ScreensSliceState {
  switch (action.type) {
    case INTERNAL_INIT: {
      const { current } = action.payload;
      return {
        corkels: updateBoard(state, current, action.payload, defaultCorkelState),
        current,
        indexes: updatingScreenIndex(state.indexes, current),
      };
    }
    case INTERNAL_UPDATE:
      return { ...state, corkels: updateBoard(state, action.payload.current, action.payload) };
    case SET:
      return { ...state, corkels: updateBoard(state, state.current, action.payload) };
    case SET_CURRENT:
      return { ...state, current: action.payload.current };
    case CLEAN:
      return { ...state, indexes: removingStaleIndexes(state.indexes) };
    case RESET:
    case MASTER_RESET:
      return initialScreensState;
    default:
      return state;
  }
}

const updateBoard = (
  { corkels }: ScreensSliceState,
  id: number,
  fields: Fields,
  defaults: Fields = {},
) => ({ ...corkels, [id]: { ...defaults, ...corkels[id], ...filterValidStateKeys(fields) } });

export const filterValidStateKeys = (fields: Fields): Fields =>
  Object.fromEntries(
    Object.entries(fields).filter(([key]) => Object.hasOwn(defaultCorkelState, key)),
  );

const updatingScreenIndex = (indexes: number[], id: number) => [
  ...indexes.filter((other) => other !== id),
  id,
];

const removingStaleIndexes = (indexes: number[]) => indexes.slice(-5);
