import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { useConnectionConfig } from '@/core/connection/connectionConfig';
import { Refusal } from '@/core/refusal';
import { useDeviceId } from '@/core/useDeviceId';
import type { MessagePrototype } from './createMessagePrototype';
import { VorlinRealtimeClient } from './VorlinRealtimeClient';
import type { LastMessages, ToldIds, WallChannel } from './WallChannel';

type SurfaceRealtimeProps = {
  /** From the board's starting state: until that has arrived there is no channel. */
  vorlinToken?: string;
  wallId?: number;
  isActive?: boolean;
  /** Somebody has closed the board to this person. */
  onRefused?: () => void;
};

/** Keeps a board's channel open while the board is active. */
export function useSurfaceRealtime(props: SurfaceRealtimeProps) {
  const { vorlinToken, wallId, isActive = true } = props;
  const leave = useEffectEvent(() => props.onRefused?.());
  const { rootHostName: host } = useConnectionConfig();
  const { deviceId: clientId } = useDeviceId();
  // Outlives the channels, so that a board that was left for a while hears what it missed.
  const [lastMessages] = useState<LastMessages>(() => new Map());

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
      if (error instanceof Refusal) leave();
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

/** Hands every message of one kind to the handler of the latest drawing. */
export type UseMessageListener = <Payload>(
  prototype: MessagePrototype<Payload>,
  handler: (payload: Payload, allIds: ToldIds) => void,
) => void;

function useMessageListener<Payload>(
  channel: WallChannel | undefined,
  prototype: MessagePrototype<Payload>,
  handler: (payload: Payload, allIds: ToldIds) => void,
) {
  const onMessage = useEffectEvent(handler);
  useEffect(() => {
    const subscription = channel?.addMessageListener(prototype, (payload, allIds) =>
      onMessage(payload, allIds),
    );
    return () => subscription?.remove();
  }, [channel, prototype]);
}
