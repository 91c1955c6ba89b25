import type { UploadFile } from '../uploader/uploadTask';

/** "cantDraw" generates pictures from a description. */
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
  /** "search-only" hides the list of things to attach. */
  mode?: 'normal' | 'search-only';
  searchProviderIdsToInclude?: ContentPickerSearchProviderId[];
  /** Shown as the first suggested query. */
  searchSuggestion?: string;
};
