import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { useConnectionConfig } from '@/core/connection/connectionConfig';
import { Refusal } from '@/core/refusal';
import { useDeviceId } from '@/core/useDeviceId';
import type { MessagePrototype } from './createMessagePrototype';
import { VorlinRealtimeClient } from './VorlinRealtimeClient';
import type { LastMessageNumbers, ExistingPostIds, WallChannel } from './WallChannel';

type SurfaceRealtimeProps = {
  /** The token for the realtime channel, from the board's starting state. Without it, no channel opens. */
  vorlinToken?: string;
  wallId?: number;
  isActive?: boolean;
  /** Called when the user has lost access to the board. */
  onRefused?: () => void;
};

/** Keeps a board's realtime channel open while the board is active. */
export function useSurfaceRealtime(props: SurfaceRealtimeProps) {
  const { vorlinToken, wallId, isActive = true } = props;
  const reportRefusal = useEffectEvent(() => props.onRefused?.());
  const { rootHostName: host } = useConnectionConfig();
  const { deviceId: clientId } = useDeviceId();
  // Keep these while the board is inactive so that its next channel can request the missed messages.
  const [lastMessages] = useState<LastMessageNumbers>(() => new Map());

  const connection = useMemo(() => {
    if (!vorlinToken || !clientId || !wallId || !isActive) return null;
    const client = new VorlinRealtimeClient({ host, accessToken: vorlinToken, clientId });
    return { client, channel: client.createWallChannel(wallId, lastMessages) };
  }, [host, vorlinToken, clientId, wallId, lastMessages, isActive]);

  useEffect(() => {
    if (!connection) return;
    const { client, channel } = connection;
    client.connect();
    const subscription = channel.addEventListener('error', (error) => {
      console.warn('[useSurfaceRealtime] Wall realtime channel error:', error);
      if (error instanceof Refusal) reportRefusal();
    });
    channel.connect();
    return () => {
      channel.disconnect();
      subscription.remove();
      client.disconnect();
    };
  }, [connection]);

  const channel = connection?.channel;
  const useWallRealtimeMessageListener: UseMessageListener = (prototype, handler) =>
    useMessageListener(channel, prototype, handler);
  return { channel, useWallRealtimeMessageListener };
}

/** Calls the handler for each message of one type. Always uses the handler from the latest render. */
export type UseMessageListener = <Payload>(
  prototype: MessagePrototype<Payload>,
  handler: (payload: Payload, allIds: ExistingPostIds) => void,
) => void;

function useMessageListener<Payload>(
  channel: WallChannel | undefined,
  prototype: MessagePrototype<Payload>,
  handler: (payload: Payload, allIds: ExistingPostIds) => void,
) {
  const onMessage = useEffectEvent(handler);
  useEffect(() => {
    const subscription = channel?.addMessageListener(prototype, (payload, allIds) =>
      onMessage(payload, allIds),
    );
    return () => subscription?.remove();
  }, [channel, prototype]);
}
