import type { Notice } from './noticeTypes';

/** A browser shows them in any case. */
export const showNoticesInFront = () => {};

export const prepareNotices = async () => {};

export async function showNotice({ title, body, data }: Notice) {
  // A page from another machine without encryption has none.
  const isAllowed = 'Notification' in window && Notification.permission === 'granted';
  if (isAllowed) new Notification(title, { body, data });
}
