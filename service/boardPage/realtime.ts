import { ReconnectingSocket } from '@/surface/realtime/ReconnectingSocket';
import { sendToApp } from './bridge';
import { updatePage, channelToken, page } from './page';
import { getGatewayUrl, refreshBoard } from './service';

const contributors = new Map<number, { id: number }>();

/**
 * Refreshes the whole board when the realtime channel reports a change, because the posts in its messages lack some
 * fields that this page shows.
 */
export function connectToRealtimeChannel() {
  const address = new URL(getGatewayUrl('/realtime'), location.href);
  const socket: ReconnectingSocket = new ReconnectingSocket(address.href.replace(/^http/, 'ws'), {
    onOpen: () => socket.send({ token: channelToken, wallId: page.wall.id, since: page.number }),
    onText: (text) => handleMessage(JSON.parse(text)),
    onError: () => updatePage({ isOffline: true }),
    // The user has lost access to the board. Reload the page so that it shows the service's explanation.
    onRefused: () => location.reload(),
  });
  socket.open();
}

function handleMessage({
  type,
  number,
  payload,
}: {
  type?: string;
  number?: number;
  payload?: any;
}) {
  if (page.isOffline) updatePage({ isOffline: false });
  if (type === 'contributing_status') {
    if (payload.status) contributors.set(payload.user.id, payload.user);
    else contributors.delete(payload.user.id);
    sendToApp('update_active_contributors_list', { users: [...contributors.values()] });
  } else if (type === 'collaborator_left') {
    updatePage({ departedUserId: payload.user_id });
  } else if (number !== undefined && number > page.number) {
    refreshBoard().catch(() => updatePage({ isOffline: true }));
  }
}
