import type {
  DashboardWallBackground,
  DashboardWallThumbnail,
  EmaillessUser,
} from './DashboardWall';

/** A board that a search found. In the highlighted texts the service has marked what it found. */
export type SearchWall = {
  id: number;
  title: string;
  highlightedTitle: string;
  description: string;
  highlightedDescription: string;
  /** Namespace and name, with a slash between them. */
  address: string;
  highlightedAddress: string;
  publicTags: string;
  background: DashboardWallBackground;
  thumbnail: DashboardWallThumbnail | null;
  updatedAt: string;
  createdAt: string;
  builder: EmaillessUser;
};
