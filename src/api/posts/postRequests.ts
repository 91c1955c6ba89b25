import { NoResponseError } from '@/core/failureText';
import type { ResultCallback } from '@/core/requests/json';
import { RequestClass } from '@/core/requests/RequestClass';
import { Settings } from '@/core/Settings';
import { whileSameUser } from '@/core/whileSameScreen';
import { __ } from '@/i18n/runtime';
import { showSystemAlert } from '@/platform/systemAlert';
import type { Board } from '../boards/Board';
import { rejectIfRefused } from '../replies/rejectIfRefused';
import { callWithResult } from '../replies/callWithResult';

type PostRecord = { id?: number; [key: string]: unknown };

type PostAttributes = {
  subject?: string;
  body?: string;
  attachment?: string;
  width?: number;
  top?: number;
  left?: number;
  height?: number;
};

export const loadAllWishesAsync = (corkel: Board): Promise<PostRecord[]> =>
  rejectIfRefused(RequestClass.get(`/walls/${corkel.id}/wishes`));

export const loadAllWishes = (corkel: Board, callback: ResultCallback<PostRecord[]>) =>
  callWithResult(callback, loadAllWishesAsync(corkel));

export const deletePostAsync = (id: number) => rejectIfRefused(RequestClass.del(`/wishes/${id}`));

export const deletePost = (id: number, callback: ResultCallback) =>
  callWithResult(callback, deletePostAsync(id));

const defaultPostWidth = 200;

export async function createNewPost(corkel: Board, attributes: PostAttributes) {
  attributes.width ||= defaultPostWidth;
  return sendPost(corkel, attributes);
}

export const createNewPostWithCallback = (
  corkel: Board,
  attributes: PostAttributes,
  callback: ResultCallback<PostRecord>,
) => callWithResult(callback, sendPost(corkel, attributes));

function sendPost(corkel: Board, attributes: PostAttributes): Promise<PostRecord> {
  const { subject, body, attachment, width, top, left, height } = attributes;
  const post = { subject, body, attachment, width, top, left, height };
  const sender = { wall_id: corkel.id, author_id: RequestClass.userId };
  return rejectIfRefused(RequestClass.post('/wishes', { ...sender, ...post }));
}

type ClearingCallback = (outcome: { error: unknown }) => void;

/** Asks for confirmation, then deletes every post. Calls back once, even if the user cancels. */
export function clearAllPosts(corkel: Board, callback: ClearingCallback): void {
  const dismiss = () => callback({ error: null });
  const cancelButton = { text: __('Cancel'), style: 'cancel', onPress: dismiss } as const;
  const clearButton = {
    text: __('Clear posts'),
    style: 'destructive',
    onPress: () => void clear(corkel, callback),
  } as const;
  showSystemAlert(
    __('Clear all posts'),
    __(
      'Are you sure you want to clear all the posts on %{corkelTitle}? This action cannot be undone.',
      { corkelTitle: corkel.title },
    ),
    Settings.isAndroid() ? [cancelButton, clearButton] : [clearButton, cancelButton],
    { cancelable: true, onDismiss: dismiss },
  );
}

export const clear = (corkel: Board, callback: ClearingCallback): Promise<void> =>
  deleteAllPosts(corkel).then(
    () => callback({ error: null }),
    (error) => callback({ error }),
  );

async function deleteAllPosts(corkel: Board): Promise<void> {
  // Continue if a post can't be deleted, but stop if the user signs out.
  let failure: unknown;
  for (const { id } of await whileSameUser(loadAllWishesAsync(corkel))) {
    if (!id) continue;
    try {
      await whileSameUser(deletePostAsync(id));
    } catch (error) {
      // Stop if the service doesn't respond, because every further request would time out too.
      if (error instanceof NoResponseError) throw error;
      failure ??= error;
    }
  }
  if (failure) throw failure;
}
