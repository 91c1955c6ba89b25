import { z } from 'zod';
import type { MessagePrototype } from './createMessagePrototype';
import { MessageOrder } from './MessageOrder';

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

/** With the last part of a list, all its entries are told: whoever holds another one may forget it. */
export type ToldIds = ReadonlySet<number> | undefined;

type MessageListener = {
  messageType: string;
  receive: (payload: unknown, allIds: ToldIds) => void;
};

/** The news of one board. */
export class WallChannel {
  private isConnected = false;
  /** Whether the service tells what happens on the board. Not every network lets it. */
  isLive = false;
  private readonly listeners: { [Name in keyof ChannelEvents]: Set<ChannelEvents[Name]> } = {
    connect: new Set(),
    error: new Set(),
    message: new Set(),
  };
  private readonly messageListeners = new Set<MessageListener>();
  private readonly order = new MessageOrder();
  private readonly listedPosts = new Set<number>();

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
    callback: (payload: Payload, allIds: ToldIds) => void,
  ) {
    const receive = (payload: unknown, allIds: ToldIds) => {
      const read = payloadType.safeParse(payload);
      if (read.success) callback(read.data, allIds);
      else console.warn(`[WallChannel] A message "${messageType}" cannot be read`);
    };
    return subscribe(this.messageListeners, { messageType, receive });
  }

  // For the client that made the channel:

  join() {
    if (this.isConnected) this.sendJoin(this.lastMessages.get(this.wallId));
  }

  reportError(error: Error) {
    this.isLive = false;
    if (this.isConnected) this.listeners.error.forEach((callback) => callback(error));
  }

  receive(message: unknown) {
    const { success, data } = Message.safeParse(message);
    if (!success || !this.isConnected || data.wallId !== this.wallId) return;
    const { type, number } = data;
    if (type === 'joined') return this.begin(number);
    const told = number === undefined ? data : this.order.take({ ...data, number });
    if (number !== undefined) {
      const last = this.lastMessages.get(this.wallId) ?? number;
      this.lastMessages.set(this.wallId, Math.max(number, last));
    }
    if (!told) return;
    this.listeners.message.forEach((callback) => callback(type, number));
    const allIds = type === 'refresh_wishes' ? this.listPosts(told.payload, number) : undefined;
    for (const listener of this.messageListeners) {
      if (listener.messageType === type) listener.receive(told.payload, allIds);
    }
  }

  private begin(number?: number) {
    this.isLive = true;
    // Without a number the whole board follows. Until its end has come, a new channel must ask for all of it again.
    if (number === undefined) this.lastMessages.delete(this.wallId);
    this.order.begin(number);
    this.listedPosts.clear();
    this.listeners.connect.forEach((callback) => callback());
  }

  /** The posts come in parts, and only the last part has a number. */
  private listPosts(payload: unknown, number?: number): ToldIds {
    const { data: ids = [] } = PostIds.safeParse(payload);
    for (const id of ids) this.listedPosts.add(id);
    if (number === undefined) return undefined;
    this.order.begin(number);
    return this.listedPosts;
  }
}

/** Also of posts that this app cannot read: they are there all the same. */
const PostIds = z
  .object({ data: z.array(z.object({ attributes: z.object({ id: z.number() }) })) })
  .transform(({ data }) => data.map(({ attributes }) => attributes.id));

function subscribe<Listener>(listeners: Set<Listener>, listener: Listener) {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
}
