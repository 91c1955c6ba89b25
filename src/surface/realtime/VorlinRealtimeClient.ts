import { hostUrl } from '@/core/connection/hostUrl';
import { Refusal } from '@/core/refusal';
import { ReconnectingSocket } from './ReconnectingSocket';
import { WallChannel, type LastMessageNumbers } from './WallChannel';

type RealtimeSettings = { host: string; accessToken: string; clientId: string };

/** Receives realtime messages over one connection, which all of its channels share. */
export class VorlinRealtimeClient {
  private readonly channels = new Set<WallChannel>();
  private readonly socket: ReconnectingSocket;

  constructor(private readonly settings: RealtimeSettings) {
    const address = `${hostUrl(settings.host).replace(/^http/i, 'ws')}/realtime`;
    this.socket = new ReconnectingSocket(address, {
      onOpen: () => this.channels.forEach((channel) => channel.join()),
      onText: (text) => this.receive(text),
      onError: (error) => this.channels.forEach((channel) => channel.reportError(error)),
      onRefused: () =>
        this.channels.forEach((channel) =>
          channel.reportError(new Refusal('The service refused access')),
        ),
    });
  }

  connect() {
    this.socket.open();
  }

  disconnect() {
    this.socket.close();
  }

  /**
   * Creates a board's channel. If an earlier channel used the same `lastMessages`, the new one also receives the
   * messages that were sent in the meantime.
   */
  createWallChannel(wallId: number, lastMessages: LastMessageNumbers = new Map()): WallChannel {
    const { accessToken: token, clientId } = this.settings;
    const channel = new WallChannel(wallId, lastMessages, (since) =>
      // Send the token in a message instead of the URL, because servers log URLs.
      this.socket.send({ token, clientId, wallId, since }),
    );
    this.channels.add(channel);
    return channel;
  }

  private receive(text: string) {
    let message: unknown;
    try {
      message = JSON.parse(text);
    } catch {
      return; // ignore texts that aren't JSON
    }
    this.channels.forEach((channel) => channel.receive(message));
  }
}
