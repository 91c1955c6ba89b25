import * as actions from '../store/actions';
import type { PostModalAction } from '../store/postModalReducer';

/**
 * Returns a function that checks whether an action stops the loading of a post's attachment, for example by replacing
 * the attachment.
 */
export const stopsAttachmentLoading = (cid: string) => (action: PostModalAction) => {
  switch (action.type) {
    case actions.discardPosts.type: {
      const { strategy } = action.payload;
      return strategy.type === 'all' || strategy.cid === cid;
    }
    case actions.uploadAttachment.request.type:
    case actions.uploadAttachment.cancel.type:
    case actions.fetchAttachmentAttributes.request.type:
    case actions.fetchAttachmentAttributes.cancel.type:
    case actions.removeAttachment.type:
    case actions.endEditingPost.type:
      return action.payload.cid === cid;
    default:
      return false;
  }
};
