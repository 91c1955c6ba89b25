import { SteadySocket } from '@/surface/realtime/SteadySocket';
import { tell } from './bridge';
import { change, channelToken, page } from './page';
import { addressOf, refresh } from './service';

const contributors = new Map<number, { id: number }>();

/** Hears what others do on the board. The messages only say that there is something new. */
export function follow() {
  const address = new URL(addressOf('/realtime'), location.href);
  const socket: SteadySocket = new SteadySocket(address.href.replace(/^http/, 'ws'), {
    onOpen: () => socket.send({ token: channelToken, wallId: page.wall.id, since: page.number }),
    onText: (text) => hear(JSON.parse(text)),
    onError: () => change({ isOffline: true }),
    // Loaded anew, the page says that it is closed to this reader.
    onRefused: () => location.reload(),
  });
  socket.open();
}

function hear({ type, number, payload }: { type?: string; number?: number; payload?: any }) {
  if (page.isOffline) change({ isOffline: false });
  if (type === 'contributing_status') {
    if (payload.status) contributors.set(payload.user.id, payload.user);
    else contributors.delete(payload.user.id);
    tell('update_active_contributors_list', { users: [...contributors.values()] });
  } else if (type === 'collaborator_left') {
    change({ leftUserId: payload.user_id });
  } else if (number !== undefined && number > page.number) {
    refresh().catch(() => change({ isOffline: true }));
  }
}
