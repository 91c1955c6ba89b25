import { z } from 'zod';
import type { MessagePrototype } from './createMessagePrototype';
import { MessageReconciler } from './MessageReconciler';

/**
 * The number of the last message about each board. Kept when a channel closes so that the board's next channel can
 * request all later messages.
 */
export type LastMessageNumbers = Map<number, number>;

const Message = z.object({
  wallId: z.number(),
  type: z.string(),
  payload: z.unknown().optional(),
  /**
   * Increases with each message about the board. When the service lists all posts in several messages, only the last of
   * them has a number.
   */
  number: z.int().optional(),
});

type ChannelEvents = {
  connect: () => void;
  error: (error: Error) => void;
  message: (type: string, number?: number) => void;
};

/**
 * The IDs of all posts on the board. Posts with other IDs have been deleted. The service lists the posts in several
 * messages, so this is undefined until the last one arrives.
 */
export type ExistingPostIds = ReadonlySet<number> | undefined;

type MessageListener = {
  messageType: string;
  receive: (payload: unknown, allIds: ExistingPostIds) => void;
};

/** Receives the realtime messages about one board. */
export class WallChannel {
  private isConnected = false;
  /** Whether realtime messages arrive. Some networks block them. */
  isLive = false;
  private readonly listeners: { [Name in keyof ChannelEvents]: Set<ChannelEvents[Name]> } = {
    connect: new Set(),
    error: new Set(),
    message: new Set(),
  };
  private readonly messageListeners = new Set<MessageListener>();
  private readonly reconciler = new MessageReconciler();
  private readonly listedIds = new Set<number>();

  constructor(
    private readonly wallId: number,
    private readonly lastMessages: LastMessageNumbers,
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

  addMessageListener<Payload>(
    { messageType, payloadType }: MessagePrototype<Payload>,
    callback: (payload: Payload, allIds: ExistingPostIds) => void,
  ) {
    const receive = (payload: unknown, allIds: ExistingPostIds) => {
      const result = payloadType.safeParse(payload);
      if (result.success) callback(result.data, allIds);
      else console.warn(`[WallChannel] Failed to parse a message of type "${messageType}"`);
    };
    return subscribe(this.messageListeners, { messageType, receive });
  }

  // The following methods are only called by the client that created the channel.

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
    if (type === 'joined') return this.handleJoined(number);
    const valid = number === undefined ? data : this.reconciler.reconcile({ ...data, number });
    if (number !== undefined) {
      const last = this.lastMessages.get(this.wallId) ?? number;
      this.lastMessages.set(this.wallId, Math.max(number, last));
    }
    if (!valid) return;
    this.listeners.message.forEach((callback) => callback(type, number));
    const allIds =
      type === 'refresh_wishes' ? this.collectPostIds(valid.payload, number) : undefined;
    for (const listener of this.messageListeners) {
      if (listener.messageType === type) listener.receive(valid.payload, allIds);
    }
  }

  private handleJoined(number?: number) {
    this.isLive = true;
    // Without a number, the service resends the whole board. Delete the last message's number: if the connection drops
    // halfway, the app must request the whole board again.
    if (number === undefined) this.lastMessages.delete(this.wallId);
    this.reconciler.reset(number);
    this.listedIds.clear();
    this.listeners.connect.forEach((callback) => callback());
  }

  /**
   * Collects the IDs of the listed posts, and returns them when the list is complete. Only the last message of the list
   * has a number.
   */
  private collectPostIds(payload: unknown, number?: number): ExistingPostIds {
    const { data: ids = [] } = PostIds.safeParse(payload);
    for (const id of ids) this.listedIds.add(id);
    if (number === undefined) return undefined;
    this.reconciler.reset(number);
    return this.listedIds;
  }
}

/** The IDs of the listed posts. Includes posts that the app can't read, because they still exist on the board. */
const PostIds = z
  .object({ data: z.array(z.object({ attributes: z.object({ id: z.number() }) })) })
  .transform(({ data }) => data.map(({ attributes }) => attributes.id));

function subscribe<Listener>(listeners: Set<Listener>, listener: Listener) {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
}
