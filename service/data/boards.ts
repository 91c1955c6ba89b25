import { type Background, backgroundOf, findWallpaper } from './wallpapers';

export type Right = 'none' | 'read' | 'write' | 'edit' | 'administer';

export const privacyTypes = [
  'private',
  'public',
  'password_protected',
  'secret',
  'logged_in_users_only',
  'org_wide_listed',
  'org_wide_unlisted',
  'library_wide_listed',
  'library_wide_unlisted',
] as const;
export type PrivacyType = (typeof privacyTypes)[number];

/** A user, or an invited email address that has no account yet. */
export type Collaborator = {
  userId?: number;
  email?: string;
  right: Right;
  status: 'invited' | 'approved';
};

/** The settings that users can change, with the field names that the app sends and reads. */
export type BoardSettings = {
  name: string;
  title: string;
  description: string;
  portrait: string;
  viz: string;
  background: Background;
  domain_name: string | null;
  theme_id: number;
  font_id: number;
  color_scheme: 'light' | 'dark';
  public_tag_list: string[];
  show_author: boolean;
  is_remakeable: boolean;
  is_commentable: boolean;
  is_reactable: boolean;
  reaction_data: { type: string; max_value?: number | null } | null;
  new_wish_loc: 'top' | 'bottom';
  filter_profanity: boolean;
  /** Which posts need an editor's approval: "students_only" or "all". With any other value, posts need no approval. */
  content_moderation: string;
  cover_wish_id: number | null;
  is_title_bar_transparent: boolean | null;
  post_size: string;
  notify: boolean;
  wish_arrangement: {
    default_section_id: number | null;
    group_by: string | null;
    sort_by: string | null;
    is_sectionable: boolean;
    version: number;
  };
};

export function createBoardSettings(viz: string): BoardSettings {
  return {
    name: '',
    title: 'My corkel',
    description: '',
    portrait: '',
    viz,
    background: backgroundOf(findWallpaper('Chalk')),
    domain_name: null,
    theme_id: 1,
    font_id: 1,
    color_scheme: 'light',
    public_tag_list: [],
    show_author: true,
    is_remakeable: true,
    is_commentable: true,
    is_reactable: false,
    reaction_data: null,
    new_wish_loc: 'top',
    filter_profanity: false,
    content_moderation: 'none',
    cover_wish_id: null,
    is_title_bar_transparent: false,
    post_size: 'standard',
    notify: true,
    wish_arrangement: {
      default_section_id: null,
      group_by: 'none',
      sort_by: 'manual_new_posts_first',
      is_sectionable: true,
      version: 1,
    },
  };
}

export type Board = {
  id: number;
  ownerId: number;
  libraryId: number | null;
  tenantId: number;
  createdAt: string;
  updatedAt: string;
  archivedAt: string | null;
  isInGallery: boolean;
  settings: BoardSettings;
  access: {
    privacyType: PrivacyType;
    password: string | null;
    /** The right of users who aren't collaborators, if the privacy setting lets them open the board. */
    right: Right;
    collaborators: Collaborator[];
  };
};

export type Section = {
  id: number;
  boardId: number;
  title: string;
  sortIndex: number;
  createdAt: string;
  updatedAt: string;
};

type Poll = {
  question: string;
  choices: { id: number; text: string; voterIds: number[] }[];
};

/** The fields of a post that users can change, with the names that the app sends and reads. */
export type PostContent = {
  subject: string;
  body: string;
  attachment: string | null;
  attachment_caption: string | null;
  color: string | null;
  published: boolean;
  wall_section_id: number | null;
  sort_index: number;
  location_point: { latitude: number; longitude: number } | Record<string, never>;
  location_name: string | null;
  top: number | null;
  left: number | null;
  width: number | null;
  scheduled_at: string | null;
};

export const emptyContent: PostContent = {
  subject: '',
  body: '',
  attachment: null,
  attachment_caption: null,
  color: null,
  published: true,
  wall_section_id: null,
  sort_index: 0,
  location_point: {},
  location_name: null,
  top: null,
  left: null,
  width: null,
  scheduled_at: null,
};

export type Post = {
  id: number;
  boardId: number;
  authorId: number;
  cid?: string;
  createdAt: string;
  updatedAt: string;
  content: PostContent;
  poll?: Poll;
};

/** An unpublished post, or unpublished changes to a published one. */
export type Draft = Omit<Post, 'poll'> & { postId: number | null };

export type Comment = {
  id: number;
  postId: number;
  userId: number;
  html: string;
  createdAt: string;
  updatedAt: string;
};

export type Reaction = {
  id: number;
  postId: number;
  userId: number;
  type: string;
  value: number;
  updatedAt: string;
};
