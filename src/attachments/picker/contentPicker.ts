import type { UploadFile } from '../uploader/uploadTask';

/** A place that content is searched in; the last draws pictures from words. */
export type ContentPickerSearchProviderId =
  'imageSearch' | 'gifSearch' | 'youtubeSearch' | 'spotifySearch' | 'webSearch' | 'cantDraw';

export type ContentPickerItemId =
  | 'clipboard'
  | 'corkel'
  | 'files'
  | 'link'
  | 'poll'
  | 'cantDraw'
  | 'library'
  | 'camera'
  | 'video'
  | 'audio'
  | 'drawing'
  | 'location';

export type ContentPickerContainerProps = {
  visible: boolean;
  onRequestClose: () => void;
  onDismiss?: () => void;
  onPressContentItem: (id: ContentPickerItemId) => void;
  onRequestUploadFile: (file: UploadFile) => void;
  onSelectUrl: (url: URL) => void;
  /** "search-only" never shows the sections. */
  mode?: 'normal' | 'search-only';
  searchProviderIdsToInclude?: ContentPickerSearchProviderId[];
  /** Offered first among the suggestions. */
  searchSuggestion?: string;
};
