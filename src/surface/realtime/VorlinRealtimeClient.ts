import { hostUrl } from '@/core/connection/hostUrl';
import { Refusal } from '@/core/refusal';
import { SteadySocket } from './SteadySocket';
import { WallChannel, type LastMessages } from './WallChannel';

type RealtimeSettings = { host: string; accessToken: string; clientId: string };

/** The app's end of the service's realtime connection, which its channels share. */
export class VorlinRealtimeClient {
  private readonly channels = new Set<WallChannel>();
  private readonly socket: SteadySocket;

  constructor(private readonly settings: RealtimeSettings) {
    const address = `${hostUrl(settings.host).replace(/^http/i, 'ws')}/realtime`;
    this.socket = new SteadySocket(address, {
      onOpen: () => this.channels.forEach((channel) => channel.join()),
      onText: (text) => this.receive(text),
      onError: (error) => this.channels.forEach((channel) => channel.reportError(error)),
      onRefused: () =>
        this.channels.forEach((channel) => channel.reportError(new Refusal('The board is closed'))),
    });
  }

  connect() {
    this.socket.open();
  }

  disconnect() {
    this.socket.close();
  }

  /** With the last messages of earlier channels, the new one goes on where those ended. */
  createWallChannel(wallId: number, lastMessages: LastMessages = new Map()): WallChannel {
    const { accessToken: token, clientId } = this.settings;
    const channel = new WallChannel(wallId, lastMessages, (since) =>
      // The token travels in a message, since addresses are logged on their way.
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
      return; // what is no message changes nothing
    }
    this.channels.forEach((channel) => channel.receive(message));
  }
}
