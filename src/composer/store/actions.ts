import type { DocumentPickerOptions } from 'expo-document-picker';
import type { ImagePickerOptions } from 'expo-image-picker';
import type { ContentPickerItemId } from '@/attachments/picker/contentPicker';
import type { UploadFile } from '@/attachments/uploader/uploadTask';
import type { WishColor } from '@/records/WishColor';
import type { DisplayAttributes } from '@/surface/attachments/displayAttributes';
import type { NotificationModule } from '@/ui';
import type { BodyFormat, BodySelection } from '../body/BodySelection';
import type {
  DiscardStrategy,
  EditingPost,
  PostAttributes,
  PostLocation,
  PostModalPanel,
} from './PostModalState';

/** Returns an action creator that also has the action's `type`, for reducers and sagas. */
const action = <const Type extends string, Arguments extends unknown[], Payload>(
  type: Type,
  payloadOf: (...args: Arguments) => Payload,
) => {
  const fullType = `@post-modal/${type}` as const;
  const create = (...args: Arguments) => ({ type: fullType, payload: payloadOf(...args) });
  return Object.assign(create, { type: fullType });
};

/** For actions whose only argument is the payload. */
const identity =
  <Payload>() =>
  (payload: Payload) =>
    payload;
const noPayload = () => undefined;

export const beginEditingPost = action(
  'BEGIN_EDITING_POST',
  (attributes: PostAttributes, draftNumber?: number) => ({ attributes, draftNumber }),
);
/** Dispatched when another user has changed the post. */
export const changeOriginal = action(
  'CHANGE_ORIGINAL',
  (cid: string, fields: Partial<PostAttributes>) => ({ cid, fields }),
);
export const setWhereabouts = action(
  'SET_WHEREABOUTS',
  (cid: string, whereabouts: EditingPost['whereabouts']) => ({ cid, whereabouts }),
);
/** If the post can't be saved, the reason is shown through `ManualAppNotification`. */
export const closeEditingPost = action(
  'CLOSE_EDITING_POST',
  (cid: string, shouldSave: boolean, ManualAppNotification?: NotificationModule) => ({
    cid,
    shouldSave,
    ManualAppNotification,
  }),
);
export const endEditingPost = action('END_EDITING_POST', (cid: string) => ({ cid }));
export const pauseEditingPost = action('PAUSE_EDITING_POST', (cid: string) => ({ cid }));
export const resumeEditingPost = action('RESUME_EDITING_POST', (cid: string) => ({ cid }));

export const switchPanel = action('SWITCH_PANEL', (panel: PostModalPanel) => ({ panel }));
export const dismissPanel = action('DISMISS_PANEL', (panel: PostModalPanel) => ({ panel }));

export const setPostSubject = action('SET_POST_SUBJECT', (cid: string, subject: string) => ({
  cid,
  subject,
}));
export const setPostBody = action('SET_POST_BODY', (cid: string, body: string) => ({ cid, body }));
export const setAttachmentCaption = action(
  'SET_ATTACHMENT_CAPTION',
  (cid: string, caption: string) => ({ cid, caption }),
);
export const setPostColor = action('SET_POST_COLOR', (cid: string, color: WishColor) => ({
  cid,
  color,
}));
/**
 * Marks the post as waiting for a location's details. Omit `placeId` if they couldn't be loaded: the post then keeps
 * its previous location.
 */
export const setPendingLocation = action(
  'SET_PENDING_LOCATION',
  (cid: string, placeId?: string) => ({ cid, placeId }),
);
export const setPostLocation = action(
  'SET_POST_LOCATION',
  (cid: string, location: PostLocation) => ({ cid, location }),
);
export const setPostSectionId = action(
  'SET_POST_SECTION_ID',
  (cid: string, sectionId: number | null) => ({ cid, sectionId }),
);
export const setPostWishContent = action(
  'SET_POST_WISH_CONTENT',
  (cid: string, wishContent: PostAttributes['wish_content']) => ({ cid, wishContent }),
);
export const setPostScheduledDate = action(
  'SET_POST_SCHEDULED_DATE',
  (cid: string, scheduledDate: Date | null) => ({ cid, scheduledDate }),
);

type PostReference = { cid: string };

export const uploadAttachment = {
  request: action('UPLOAD_ATTACHMENT_REQUEST', identity<PostReference & { file: UploadFile }>()),
  success: action('UPLOAD_ATTACHMENT_SUCCESS', identity<PostReference & { url: string }>()),
  failure: action(
    'UPLOAD_ATTACHMENT_FAILURE',
    identity<PostReference & { file: UploadFile; error: unknown }>(),
  ),
  cancel: action('UPLOAD_ATTACHMENT_CANCEL', identity<PostReference>()),
};
/**
 * Dispatched when the app has copied the file to its cache, because the upload continues with the copy. Omit `file` if
 * the upload has failed and the user doesn't want to retry.
 */
export const changeUploadFile = action('CHANGE_UPLOAD_FILE', (cid: string, file?: UploadFile) => ({
  cid,
  file,
}));
export const setAttachmentUploadProgress = action(
  'SET_ATTACHMENT_UPLOAD_PROGRESS',
  (cid: string, progress: number) => ({ cid, progress }),
);

export const fetchAttachmentAttributes = {
  request: action('FETCH_ATTACHMENT_ATTRIBS_REQUEST', identity<PostReference & { url: string }>()),
  success: action(
    'FETCH_ATTACHMENT_ATTRIBS_SUCCESS',
    identity<PostReference & { attributes: DisplayAttributes }>(),
  ),
  failure: action(
    'FETCH_ATTACHMENT_ATTRIBS_FAILURE',
    identity<PostReference & { url: string; error: unknown }>(),
  ),
  cancel: action('FETCH_ATTACHMENT_ATTRIBS_CANCEL', identity<PostReference>()),
};
export const setFetchAttachmentAttributesProgress = action(
  'SET_FETCH_ATTACHMENT_ATTRIBS_PROGRESS',
  (cid: string, progress: number) => ({ cid, progress }),
);
export const removeAttachment = action('REMOVE_ATTACHMENT', (cid: string) => ({ cid }));

export const pickContentItem = action('PICK_CONTENT_ITEM', (item: ContentPickerItemId) => ({
  item,
}));
type MediaSource = { source: 'camera' | 'mediaLibrary'; options: ImagePickerOptions };
export const showMediaPicker = action('SHOW_MEDIA_PICKER', (media: MediaSource) => ({
  ...media,
  at: Date.now(),
}));
export const showMediaPickerCamera = (options: ImagePickerOptions) =>
  showMediaPicker({ source: 'camera', options });
export const showMediaPickerLibrary = (options: ImagePickerOptions) =>
  showMediaPicker({ source: 'mediaLibrary', options });
export const endMediaPicking = action('END_MEDIA_PICKING', (cid: string) => ({ cid }));
export const showDocumentPicker = action(
  'SHOW_DOCUMENT_PICKER',
  (options: DocumentPickerOptions) => ({ options }),
);

export const setBodySelection = action(
  'SET_BODY_SELECTION',
  (cid: string, selection: BodySelection) => ({ cid, selection }),
);
export const setBodyFocused = action('SET_BODY_FOCUSED', (focused: boolean) => ({ focused }));
export const triggerBodyAttribute = action('TRIGGER_BODY_ATTRIBUTE', (attribute: BodyFormat) => ({
  attribute,
}));
export const promptBodyHyperlink = {
  request: action('PROMPT_BODY_HYPERLINK_REQUEST', noPayload),
  success: action('PROMPT_BODY_HYPERLINK_SUCCESS', identity<{ url: string }>()),
  failure: action('PROMPT_BODY_HYPERLINK_FAILURE', noPayload),
  cancel: action('PROMPT_BODY_HYPERLINK_CANCEL', noPayload),
};

export const restorePosts = action('RESTORE_POSTS', (posts: EditingPost[]) => ({ posts }));
export const discardPosts = action('DISCARD_POSTS', (strategy: DiscardStrategy) => ({ strategy }));
/** Dispatched when the board's data from the service has changed. */
export const notifySurfaceChange = action('NOTIFY_SURFACE_CHANGE', noPayload);
export const setSections = action('SET_SECTIONS', (sections: number[]) => ({ sections }));
export const storeCurrentPosts = action('STORE_CURRENT_POSTS', noPayload);
export const activateAutoPublish = action('ACTIVATE_AUTO_PUBLISH', (cid: string) => ({ cid }));
export const deactivateAutoPublish = action('DEACTIVATE_AUTO_PUBLISH', (cid: string) => ({ cid }));
