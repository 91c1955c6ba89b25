import { useFormFactor } from '@/core/layout/useLayout';
import { isPollAttachmentProps, type PollAttachmentProps } from '@/records/WishContent';
import { canBePublished, isDraft, isNew, getDisplayedPost } from './postStatus';
import * as actions from './store/actions';
import type { PostModalAction } from './store/postModalReducer';
import { usePostModalContext } from './store/PostModalStore';
import type {
  AttachmentStatus,
  EditingPost,
  PostAttributes,
  PostLocation,
} from './store/PostModalState';

export type EditingPostViewModel = ReturnType<typeof useEditingPost>;

export function useEditingPost() {
  const { posts, editingPostCid: cid, dispatch } = usePostModalContext();
  const isPhone = useFormFactor() === 'mobile';
  const editingPost = cid === null ? undefined : posts[cid];

  const createSetter =
    <Values extends unknown[]>(create: (cid: string, ...values: Values) => PostModalAction) =>
    (...values: Values) => {
      if (cid !== null) dispatch(create(cid, ...values));
    };
  const setWishContent = createSetter(actions.setPostWishContent);

  return {
    ...valuesOf(editingPost, isPhone),
    setSubject: createSetter(actions.setPostSubject),
    setBody: createSetter(actions.setPostBody),
    setAttachmentCaption: createSetter(actions.setAttachmentCaption),
    removeAttachment: createSetter(actions.removeAttachment),
    setBodySelection: createSetter(actions.setBodySelection),
    setPostColor: createSetter(actions.setPostColor),
    deactivateAutoPublish: createSetter(actions.deactivateAutoPublish),
    setLocation: createSetter(actions.setPostLocation),
    setSectionId: createSetter(actions.setPostSectionId),
    setPostPollData: (poll: PollAttachmentProps | null) =>
      setWishContent(poll && { attachment_props: poll }),
    setScheduledDate: createSetter(actions.setPostScheduledDate),
  };
}

const noAttachment: AttachmentStatus = { type: 'unselected' };

function valuesOf(editingPost: EditingPost | undefined, isPhone: boolean) {
  const post: Partial<PostAttributes> = editingPost ? getDisplayedPost(editingPost) : {};
  const { original, changes, attachmentStatus = noAttachment } = editingPost ?? {};
  const { subject = '', body = '' } = post;
  return {
    subject,
    body,
    savedBody: original?.body,
    attachmentStatus,
    attachmentCaption: post.attachment_caption || '',
    postingEnabled: editingPost !== undefined && canBePublished(editingPost, isPhone),
    bodySelection: editingPost?.bodySelection ?? null,
    postColor: post.color ?? null,
    isNewPost: !editingPost || isNew(editingPost),
    autoPublishActivated: editingPost?.autoPublishActivated ?? false,
    location: locationOf(post),
    sectionId: typeof post.wall_section_id === 'number' ? post.wall_section_id : null,
    pollData: pollOf(post),
    scheduledDate: dateOf(post.scheduled_at),
    previousScheduledDate: dateOf(original?.scheduled_at),
    isRemovingScheduledDate: Boolean(original?.scheduled_at) && changes?.scheduled_at === null,
    isEditingPostADraft: editingPost !== undefined && isDraft(editingPost),
  };
}

function locationOf(post: Partial<PostAttributes>): PostLocation | null {
  const { location_name: name, location_point: point } = post;
  return name && point ? { name, lat: point.latitude, lng: point.longitude } : null;
}

function pollOf({ wish_content: content }: Partial<PostAttributes>): PollAttachmentProps | null {
  const props = content?.attachment_props;
  return isPollAttachmentProps(props) ? (props as PollAttachmentProps) : null;
}

const dateOf = (text?: string | null) => (text ? new Date(text) : null);
