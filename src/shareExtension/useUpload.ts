/*
 * Posts shared items to a board and measures the progress. Each pair of board and item has one
 * delivery, kept in a ref, whose `cid` and promise outlive an attempt, so that a retry can pick up
 * where the last one stopped. A file is uploaded first, and the resulting URL becomes the
 * attachment of its post. Progress is stored per delivery, and the total is the average over the
 * latest attempt.
 */
import { nanoid } from 'nanoid';
import { useRef, useState } from 'react';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { getFileMetadata } from '@/attachments/upload';
import { BaseUploadJob } from '@/attachments/uploader/BaseUploadJob';
import { Refusal } from '@/core/refusal';
import { headers } from '@/core/requests/hostAndHeaders';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { getStore } from '@/core/store/store';
import { createSameUserCheck } from '@/core/whileSameScreen';
import { configuration } from '@/platform/configuration';
import { textToHtml } from '@/ui/text/richText';
import { shareCreateWish } from './createWish';
import type { SharedItem } from './sharedItems';

type UploadItem = Extract<SharedItem, { type: 'upload' }>;
type Report = (progress: number) => void;

/** One shared item that is posted to one board. `done` is undefined before the first attempt and after a failure. */
type Delivery = { cid: string; done?: Promise<void> };

export function useUpload(token: string | null) {
  const client = useApiClient();
  const { user } = useCurrentUser();
  // The inner maps use the item objects themselves as keys, so a retry must pass the same objects,
  // not copies. Another board gets its own deliveries, and thus new posts.
  const deliveriesByBoard = useRef(new Map<number, Map<SharedItem, Delivery>>());
  const [attempt, setAttempt] = useState<Delivery[]>([]);
  const [progress, setProgress] = useState<ReadonlyMap<Delivery, number>>(new Map());

  // Several files report at the same time, so each update builds on the latest map instead of the
  // one from the last render. The copy is needed for React to notice the change.
  const report = (delivery: Delivery, fraction: number) =>
    setProgress((before) => new Map(before).set(delivery, fraction));

  async function deliver(item: SharedItem, wallId: number, cid: string, onProgress: Report) {
    if (!token || !user) throw new Refusal('token or user is not defined');
    // Resolves without a post, so an item that couldn't be loaded doesn't make the attempt fail.
    if (item.type === 'error') return;
    const post = { wallId, userId: user.id, cid };
    switch (item.type) {
      case 'text':
        return client.request(shareCreateWish, { ...post, body: textToHtml(item.body) });
      case 'link':
        return client.request(shareCreateWish, { ...post, attachment: item.attachment });
      case 'upload': {
        const attachment = await uploadToMainHost(item, token, onProgress);
        return client.request(shareCreateWish, { ...post, attachment });
      }
    }
  }

  /**
   * Resolves when all items have been posted, and rejects as soon as one fails. Another attempt on the same board sends
   * only the items that failed, and waits for those that are still pending.
   */
  async function startUploading(items: SharedItem[], { id: boardId }: { id: number }) {
    const deliveries = deliveriesByBoard.current.get(boardId) ?? new Map<SharedItem, Delivery>();
    deliveriesByBoard.current.set(boardId, deliveries);

    const entries = items.map((item) => {
      // A retry keeps the `cid`. If the service created the post but its reply got lost, the
      // repeated request doesn't create a second one.
      const delivery = deliveries.get(item) ?? { cid: nanoid() };
      deliveries.set(item, delivery);
      return { item, delivery };
    });
    setAttempt(entries.map(({ delivery }) => delivery));
    // `Promise.all` rejects at the first failure but doesn't stop the other deliveries. They run
    // on, and the next attempt waits for the same promises.
    await Promise.all(
      entries.map(({ item, delivery }) => {
        // Starts a delivery only if none is pending or complete. Clearing `done` in the handler is
        // what allows a retry, and rethrowing is what makes the attempt fail.
        delivery.done ??= deliver(item, boardId, delivery.cid, (fraction) =>
          report(delivery, fraction),
        ).catch((failure) => {
          delivery.done = undefined;
          report(delivery, 0);
          throw failure;
        });
        return delivery.done;
      }),
    );
    // Texts and links never report progress, so they jump from 0 to 1 here.
    for (const { delivery } of entries) report(delivery, 1);
  }

  // Two files at 0.25 and 0.5 give 75 / 2 = 37.5, rounded to 38. Before the first attempt the
  // divisor is 1, which gives 0 rather than NaN.
  const sum = attempt.reduce((total, delivery) => total + (progress.get(delivery) ?? 0), 0);
  return { startUploading, totalProgress: Math.round((100 * sum) / (attempt.length || 1)) };
}

/** Always uses the service's main host, even if the app is connected to another server. */
async function uploadToMainHost({ uri, size }: UploadItem, token: string, onProgress: Report) {
  // Must come before the first `await`, to remember the user who started the upload.
  const isSameUser = createSameUserCheck();
  const service = {
    address: () => `https://${configuration.rootHost}`,
    headers: () => headers(token),
  };
  const file = await getFileMetadata(uri);
  // The size from the shared item is used if the metadata has none or 0.
  const job = new BaseUploadJob(service, { ...file, size: file.size || size }, {});
  job.addEventListener('progress', onProgress);
  const cancelIfUserChanged = () => isSameUser() || job.cancel();
  const unsubscribe = getStore().subscribe(cancelIfUserChanged);
  // The user may have changed while the metadata was loading, before the subscription existed.
  cancelIfUserChanged();

  const result = await job.start().finally(unsubscribe);
  // A canceled or paused job resolves instead of rejecting. Throwing here keeps `deliver` from
  // creating a post without its file.
  if (result.type !== 'success' || !result.uploadedUrl) throw new Refusal('upload failed');
  return result.uploadedUrl;
}
