import type { Control } from '../control';
import type { BoardPageState } from '../records/boardPage';

export type PostOnPage = BoardPageState['posts'][number];
export type SectionOnPage = BoardPageState['sections'][number];

/** A post in the format of the app's composer, including fields that this page doesn't use. */
export type PostAttributes = {
  cid: string;
  id?: number;
  wall_section_id?: number | null;
  [field: string]: any;
};

type Page = BoardPageState & {
  expandedPostId?: number;
  searchTerm: string;
  /** The selected filters, each as "group/key". */
  filters: string[];
  /** The settings that the user has changed in the app but not saved yet. */
  preview?: Partial<BoardPageState['wall']>;
  /** Posts that haven't been saved yet. `problem` is set if saving failed. */
  unsaved: { attributes: PostAttributes; problem?: string }[];
  isOffline: boolean;
  /** The height of the area that the app covers at the bottom of the page, in pixels. */
  bottomPadding: number;
  departedUserId?: number;
};

type Start = {
  board: BoardPageState;
  /** Background images for boards in the map format, by theme ID. */
  mapPictures: Record<number, string>;
  channelToken: string;
  firstContact: Control['boardPageContact'];
};

const start: Start = JSON.parse(document.getElementById('start')!.textContent!);
export const { channelToken, mapPictures, firstContact } = start;

/** Change this only with `updatePage`, which also re-renders the board. */
export const page: Page = {
  ...start.board,
  searchTerm: '',
  filters: [],
  unsaved: [],
  isOffline: false,
  bottomPadding: 0,
};

const listeners: (() => void)[] = [];
export const onChange = (listener: () => void) => void listeners.push(listener);

export function updatePage(changes: Partial<Page>) {
  Object.assign(page, changes);
  for (const listener of listeners) listener();
}

export const findPost = (id: number) => page.posts.find((post) => post.id === Number(id));

export const getPreviewedBoard = () => ({ ...page.wall, ...page.preview });
