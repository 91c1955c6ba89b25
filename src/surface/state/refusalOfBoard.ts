import type { FetchWallReply } from '@/api/boards/wall';
import { refusalOf } from '@/core/refusal';
import { __ } from '@/i18n/runtime';

/** Why the service keeps a board to itself: it is gone, say, or closed to this person by now. */
export function refusalOfBoard(reply: FetchWallReply): string | undefined {
  if (reply.type === 'restricted') {
    const { message } = reply.data;
    return message && message !== 'Unauthorized'
      ? message
      : __('You do not have permission to access this corkel.');
  }
  return reply.type === 'failure' ? refusalOf(reply.data) : undefined;
}
