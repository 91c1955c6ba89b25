import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ping } from '@/api/ping';
import { getCurrentServer } from '@/core/connection/connectionConfig';
import { agentHeaders, headers as selectedHeaders } from '@/core/requests/identity';
import { ApiClient } from '@/core/rest/ApiClient';
import { isServerNowOnline } from '@/core/serverHealth';
import type { ServerConfig } from '@/core/Servers';
import type { PingStatus } from './pingStatus';

const pause = 5000;

/** Asks a server every few seconds whether it is there, while the screen is in front. */
export function useServerPing(server: ServerConfig): PingStatus {
  const [status, setStatus] = useState<PingStatus>({ kind: 'pinging' });

  const keepPinging = useCallback(() => {
    const client = new ApiClient(server.rootHostName, { injectedHeaders: pingHeaders(server) });
    // An answer that comes after the screen or the server changed says nothing about what is shown.
    let isCurrent = true;
    const sendPing = async () => {
      const result = await statusOf(client);
      if (isCurrent) setStatus(result);
    };

    setStatus({ kind: 'pinging' });
    void sendPing();
    const timer = setInterval(sendPing, pause);
    return () => {
      isCurrent = false;
      clearInterval(timer);
    };
  }, [server]);
  useFocusEffect(keepPinging);

  return status;
}

async function statusOf(client: ApiClient): Promise<PingStatus> {
  try {
    const { statusCode } = await client.request(ping, undefined, { trustedHost: client.host });
    return isServerNowOnline(statusCode)
      ? { kind: 'stable', lastPing: Date.now() }
      : { kind: 'unreachable' };
  } catch (error) {
    return { kind: 'unreachable', error };
  }
}

/** The token and the selected server's headers go along only when it is that server that is tried. */
export function pingHeaders({
  rootHostName,
  apiClientInjectedHeaders = {},
}: ServerConfig): Headers {
  const isSelected = rootHostName === getCurrentServer().rootHostName;
  const headers = new Headers(isSelected ? selectedHeaders() : agentHeaders);
  for (const [name, value] of Object.entries(apiClientInjectedHeaders)) headers.set(name, value);
  return headers;
}
