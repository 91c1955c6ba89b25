import { useFormFactor } from '@/core/layout/useLayout';
import { isPollAttachmentProps, type PollAttachmentProps } from '@/records/WishContent';
import { canBePublished, isDraft, isNew, seenPost } from './contentRules';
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

/** The post that is being written, with a setter for each thing that can be said of it. */
export function useEditingPost() {
  const { posts, editingPostCid: cid, dispatch } = usePostModalContext();
  const isPhone = useFormFactor() === 'mobile';
  const editingPost = cid === null ? undefined : posts[cid];

  /** Without a post it does nothing. */
  const changing =
    <Values extends unknown[]>(create: (cid: string, ...values: Values) => PostModalAction) =>
    (...values: Values) => {
      if (cid !== null) dispatch(create(cid, ...values));
    };
  const setWishContent = changing(actions.setPostWishContent);

  return {
    ...valuesOf(editingPost, isPhone),
    setSubject: changing(actions.setPostSubject),
    setBody: changing(actions.setPostBody),
    setAttachmentCaption: changing(actions.setAttachmentCaption),
    removeAttachment: changing(actions.removeAttachment),
    setBodySelection: changing(actions.setBodySelection),
    setPostColor: changing(actions.setPostColor),
    deactivateAutoPublish: changing(actions.deactivateAutoPublish),
    setLocation: changing(actions.setPostLocation),
    setSectionId: changing(actions.setPostSectionId),
    setPostPollData: (poll: PollAttachmentProps | null) =>
      setWishContent(poll && { attachment_props: poll }),
    setScheduledDate: changing(actions.setPostScheduledDate),
  };
}

const noAttachment: AttachmentStatus = { type: 'unselected' };

function valuesOf(editingPost: EditingPost | undefined, isPhone: boolean) {
  const post: Partial<PostAttributes> = editingPost ? seenPost(editingPost) : {};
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
    location: placeOf(post),
    sectionId: typeof post.wall_section_id === 'number' ? post.wall_section_id : null,
    pollData: pollOf(post),
    scheduledDate: dateOf(post.scheduled_at),
    previousScheduledDate: dateOf(original?.scheduled_at),
    isRemovingScheduledDate: Boolean(original?.scheduled_at) && changes?.scheduled_at === null,
    isEditingPostADraft: editingPost !== undefined && isDraft(editingPost),
  };
}

function placeOf(post: Partial<PostAttributes>): PostLocation | null {
  const { location_name: name, location_point: point } = post;
  return name && point ? { name, lat: point.latitude, lng: point.longitude } : null;
}

function pollOf({ wish_content: content }: Partial<PostAttributes>): PollAttachmentProps | null {
  const props = content?.attachment_props;
  return isPollAttachmentProps(props) ? (props as PollAttachmentProps) : null;
}

const dateOf = (text?: string | null) => (text ? new Date(text) : null);
