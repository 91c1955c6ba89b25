import type {
  DashboardWallBackground,
  DashboardWallThumbnail,
  EmaillessUser,
} from './DashboardWall';

/** A board found by a search. In the `highlighted…` fields, the matches are in <em> tags. */
export type SearchWall = {
  id: number;
  title: string;
  highlightedTitle: string;
  description: string;
  highlightedDescription: string;
  /** The namespace and the name, joined by a slash. */
  address: string;
  highlightedAddress: string;
  publicTags: string;
  background: DashboardWallBackground;
  thumbnail: DashboardWallThumbnail | null;
  updatedAt: string;
  createdAt: string;
  builder: EmaillessUser;
};
