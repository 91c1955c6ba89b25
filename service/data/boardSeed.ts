import type { PrivacyType, Right } from './boards';

/** A post in the initial data. Users are identified by username. `picture` is the emoji in the post's image. */
export type PostSeed = [
  author: string,
  subject: string,
  body: string,
  more?: {
    picture?: string;
    link?: string;
    /** HTML to add after the text. */
    markup?: string;
    color?: string;
    section?: string;
    place?: [name: string, latitude: number, longitude: number];
    likes?: string[];
    comments?: [author: string, text: string][];
    poll?: [question: string, ...choices: [text: string, ...voters: string[]][]];
  },
];

export type BoardSeed = {
  /**
   * Only for the board that turns on the developer menu, because the app recognises it by its ID. Other boards are
   * numbered automatically.
   */
  id?: number;
  title: string;
  viz: string;
  icon: string;
  wallpaper: string;
  description?: string;
  owner?: string;
  library?: string;
  privacy?: PrivacyType;
  password?: string;
  right?: Right;
  collaborators?: Record<string, Right>;
  archived?: boolean;
  sections?: string[];
  reactions?: 'like' | 'vote' | 'star' | 'grade';
  posts: PostSeed[];
  drafts?: PostSeed[];
  followers?: string[];
};

/** Returns a board with default settings. Anyone with the link can open it. */
export const createBoardSeed = (
  title: string,
  viz: string,
  icon: string,
  wallpaper: string,
  posts: PostSeed[],
): BoardSeed => ({ title, viz, icon, wallpaper, posts });
