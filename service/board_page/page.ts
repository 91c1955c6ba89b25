import type { Control } from '../control';
import type { BoardPageState } from '../records/board_page';

export type PostOnPage = BoardPageState['posts'][number];
export type SectionOnPage = BoardPageState['sections'][number];

/** A post as the app's composer gets it and gives it back, with whatever else stood in it. */
export type PostAttributes = {
  cid: string;
  id?: number;
  wall_section_id?: number | null;
  [field: string]: any;
};

type Page = BoardPageState & {
  expandedPostId?: number;
  searchTerm: string;
  /** Chosen filters, each as its group and key. */
  filters: string[];
  /** The board's settings while somebody tries them out. */
  preview?: Partial<BoardPageState['wall']>;
  /** Posts on their way to the service, and those that did not get there. */
  unsaved: { attributes: PostAttributes; problem?: string }[];
  isOffline: boolean;
  /** The height that the app covers at the bottom. */
  bottomPadding: number;
  leftUserId?: number;
};

type Start = {
  board: BoardPageState;
  /** The ground of a map, by the number of its theme. */
  mapPictures: Record<number, string>;
  channelToken: string;
  meeting: Control['boardPage'];
};

const start: Start = JSON.parse(document.getElementById('start')!.textContent!);
export const { channelToken, mapPictures, meeting } = start;

/** Everything that the page draws and tells the app. */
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

export function change(changes: Partial<Page>) {
  Object.assign(page, changes);
  for (const listener of listeners) listener();
}

export const postOf = (id: number) => page.posts.find((post) => post.id === Number(id));

/** The board with the settings that are being tried out. */
export const shownBoard = () => ({ ...page.wall, ...page.preview });
