import type { PrivacyType, Right } from './boards';

/** A post as it was written. Authors are user names, and a picture is a drawing around an emoji. */
export type PostSeed = [
  author: string,
  subject: string,
  body: string,
  more?: {
    picture?: string;
    link?: string;
    /** Markup behind the text. */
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
  /** For a board that the app knows by its number; the others are counted. */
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

/** A board with nothing special about it: open to everybody who has its link. */
export const plainBoard = (
  title: string,
  viz: string,
  icon: string,
  wallpaper: string,
  posts: PostSeed[],
): BoardSeed => ({ title, viz, icon, wallpaper, posts });
