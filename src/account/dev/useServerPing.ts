/*
 * Pings a server every few seconds while the screen has focus, and returns the latest result.
 * `startPinging` creates a client with the headers from `getPingHeaders`, sends the first ping at
 * once and repeats it on a timer. `pingServer` turns replies and errors alike into a `PingStatus`,
 * so the timer's callback needs no error handling.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ping } from '@/api/ping';
import { getCurrentServer } from '@/core/connection/connectionConfig';
import { agentHeaders, headers as selectedHeaders } from '@/core/requests/hostAndHeaders';
import { ApiClient } from '@/core/rest/ApiClient';
import { isServerNowOnline } from '@/core/serverHealth';
import type { ServerConfig } from '@/core/Servers';
import type { PingStatus } from './pingStatus';

const pingInterval = 5000;

export function useServerPing(server: ServerConfig): PingStatus {
  const [status, setStatus] = useState<PingStatus>({ kind: 'pinging' });

  // `server` is compared by identity, so callers must pass a stable object. One created during
  // each render would restart the pinging after every status update.
  const startPinging = useCallback(() => {
    const client = new ApiClient(server.rootHostName, { injectedHeaders: getPingHeaders(server) });
    // Ignore a reply that arrives after the screen has lost focus or the server has changed.
    let isCurrent = true;
    const sendPing = async () => {
      const result = await pingServer(client);
      if (isCurrent) setStatus(result);
    };

    // Drops the result of the previous server, or of the time before the screen lost focus, until
    // a new reply arrives.
    setStatus({ kind: 'pinging' });
    void sendPing();
    const timer = setInterval(sendPing, pingInterval);
    return () => {
      isCurrent = false;
      clearInterval(timer);
    };
  }, [server]);
  useFocusEffect(startPinging);

  return status;
}

async function pingServer(client: ApiClient): Promise<PingStatus> {
  try {
    const { statusCode } = await client.request(ping, undefined, { trustedHost: client.host });
    // A reply alone doesn't make the server stable; its status code must also count as online.
    return isServerNowOnline(statusCode)
      ? { kind: 'stable', lastPing: Date.now() }
      : { kind: 'unreachable' };
  } catch (error) {
    return { kind: 'unreachable', error };
  }
}

/** Returns the headers for pinging a server. Only the app's current server gets the user's token. */
function getPingHeaders({ rootHostName, apiClientInjectedHeaders = {} }: ServerConfig): Headers {
  const isSelected = rootHostName === getCurrentServer().rootHostName;
  const headers = new Headers(isSelected ? selectedHeaders() : agentHeaders);
  // `set` replaces a header whose name differs only in case, so the server's own headers override
  // the defaults.
  for (const [name, value] of Object.entries(apiClientInjectedHeaders)) headers.set(name, value);
  return headers;
}
