import { z } from 'zod';
import type { MessagePrototype } from './createMessagePrototype';

/**
 * The number of the last message by board. It outlives a channel: the next one is sent whatever
 * came after it.
 */
export type LastMessages = Map<number, number>;

const Message = z.object({
  wallId: z.number(),
  type: z.string(),
  payload: z.unknown().optional(),
  /** Counts up on each board. Of the posts that greet a new channel only the last message has one. */
  number: z.int().optional(),
});

type ChannelEvents = {
  connect: () => void;
  error: (error: Error) => void;
  message: (type: string, number?: number) => void;
};

type MessageListener = { messageType: string; receive: (payload: unknown) => void };

/** The news of one board. */
export class WallChannel {
  private isConnected = false;
  private readonly listeners: { [Name in keyof ChannelEvents]: Set<ChannelEvents[Name]> } = {
    connect: new Set(),
    error: new Set(),
    message: new Set(),
  };
  private readonly messageListeners = new Set<MessageListener>();

  constructor(
    private readonly wallId: number,
    private readonly lastMessages: LastMessages,
    private readonly sendJoin: (since?: number) => void,
  ) {}

  connect() {
    this.isConnected = true;
    this.join();
  }

  disconnect() {
    this.isConnected = false;
  }

  addEventListener<Name extends keyof ChannelEvents>(name: Name, callback: ChannelEvents[Name]) {
    return subscribe(this.listeners[name], callback);
  }

  /** The callback gets what the prototype reads. A payload that does not read reaches nobody. */
  addMessageListener<Payload>(
    { messageType, payloadType }: MessagePrototype<Payload>,
    callback: (payload: Payload) => void,
  ) {
    const receive = (payload: unknown) => {
      const read = payloadType.safeParse(payload);
      if (read.success) callback(read.data);
      else console.warn(`[WallChannel] A message "${messageType}" cannot be read`);
    };
    return subscribe(this.messageListeners, { messageType, receive });
  }

  // For the client that made the channel:

  join() {
    if (this.isConnected) this.sendJoin(this.lastMessages.get(this.wallId));
  }

  reportError(error: Error) {
    if (this.isConnected) this.listeners.error.forEach((callback) => callback(error));
  }

  receive(message: unknown) {
    const { success, data } = Message.safeParse(message);
    if (!success || !this.isConnected || data.wallId !== this.wallId) return;
    const { type, payload, number } = data;
    if (type === 'joined') {
      // Without a number the whole board follows. Until its end has come, a new channel must ask for all of it again.
      if (number === undefined) this.lastMessages.delete(this.wallId);
      this.listeners.connect.forEach((callback) => callback());
      return;
    }
    if (number !== undefined) {
      if (number <= (this.lastMessages.get(this.wallId) ?? -1)) return; // came twice
      this.lastMessages.set(this.wallId, number);
    }
    this.listeners.message.forEach((callback) => callback(type, number));
    for (const listener of this.messageListeners) {
      if (listener.messageType === type) listener.receive(payload);
    }
  }
}

function subscribe<Listener>(listeners: Set<Listener>, listener: Listener) {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
}
