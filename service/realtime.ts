import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { setImmediate as yieldToEventLoop } from 'node:timers/promises';
import { type WebSocket, WebSocketServer } from 'ws';
import { getRequestTarget } from './gatewayUrls';
import type { Control } from './control';
import { hasRight } from './access';
import type { Post } from './data/boards';
import type { Data } from './data/data';
import type { User } from './data/users';
import { postRecord, visiblePostsOf, sectionRecords } from './records/posts';

export type Message = {
  /** Increases with each message so that a client can request the messages it missed. */
  number: number;
  boardId: number;
  type: string;
  /**
   * Returns the message's content for a user, for example a post with the user's own votes. Returns undefined if the
   * user must not receive the message.
   */
  payloadFor: (reader?: User) => unknown;
  /** If set, only this user receives the message. */
  userId?: number;
};

type Listener = { socket: WebSocket; boardId: number; userId?: number };

/**
 * The data that a client fetches to open a board already includes all earlier changes of these types, so the client
 * receives only the later ones.
 */
const startingStateTypes = ['edit_wall', 'wall_follow', 'wall_follows_count'];

/** Sends the changes on a board to everyone who has it open. */
export class Realtime {
  private readonly sockets = new WebSocketServer({ noServer: true });
  private listeners: Listener[] = [];
  private readonly heartbeat = setInterval(() => this.sendToAll('{}'), 20_000).unref();

  constructor(
    private readonly data: Data,
    private readonly control: Control,
  ) {}

  announce(message: Omit<Message, 'number'>) {
    const numbered = { ...message, number: this.data.messages.length + 1 };
    this.data.messages.push(numbered);
    for (const listener of this.listeners) this.deliver(listener, numbered);
  }

  private deliver(listener: Listener, { boardId, userId, type, number, payloadFor }: Message) {
    if (listener.boardId !== boardId) return;
    // The user can no longer read the board, so disconnect them.
    if (!this.findReadableBoard(listener))
      return listener.socket.close(4403, 'This board is private');
    if (userId !== undefined && userId !== listener.userId) return;
    const payload = payloadFor(this.findListenerUser(listener));
    if (payload !== undefined) send(listener, { type, number, payload });
  }

  private findListenerUser = ({ userId }: Listener) =>
    this.data.users.find(({ id }) => id === userId);

  private findReadableBoard(listener: Listener) {
    const board = this.data.boards.find(({ id }) => id === listener.boardId);
    return board && hasRight(this.data, board, 'read', this.findListenerUser(listener))
      ? board
      : undefined;
  }

  acceptConnection(request: IncomingMessage, connection: Duplex, head: Buffer) {
    const target = getRequestTarget(request);
    if (target?.path !== '/realtime') return void connection.destroy();
    const entry = {
      ...target,
      method: 'GET',
      query: {},
      headers: request.headers,
      body: undefined,
    };
    this.control.log.push(entry);
    if (this.control.consumeFault(entry)) return void connection.destroy();
    this.sockets.handleUpgrade(request, connection, head, (socket) => {
      socket.on('message', (text) => this.subscribe(socket, String(text)));
      socket.on('close', () => {
        this.listeners = this.listeners.filter((one) => one.socket !== socket);
      });
    });
  }

  /** Drops all connections without closing them properly, like a network failure. */
  breakConnections() {
    for (const socket of this.sockets.clients) socket.terminate();
  }

  /** Sends any text over all connections so that tests can send invalid messages. */
  sendToAll(text: string) {
    for (const socket of this.sockets.clients) socket.send(text);
  }

  close() {
    clearInterval(this.heartbeat);
    this.breakConnections();
  }

  private async subscribe(socket: WebSocket, text: string) {
    const { token, wallId, since: last } = parse(text);
    const channel = this.data.channelTokens.get(token);
    if (!channel || channel.boardId !== wallId)
      return socket.close(4401, 'This token does not fit');

    const { boardId, userId, number } = channel;
    const listener = { socket, boardId, userId };
    if (!this.findReadableBoard(listener)) return socket.close(4403, 'This board is private');
    // After a restart, the service numbers its messages from 1 again. Ignore the client's number if it is from before
    // the restart.
    const since = last <= this.data.messages.length ? last : undefined;
    const start: number = since ?? number;
    send(listener, { type: 'joined', number: since });
    if (since === undefined) await this.sendPosts(listener, start);
    for (const message of this.data.messages) {
      const isKnown = startingStateTypes.includes(message.type) && message.number <= number;
      if (message.number > start && !isKnown) this.deliver(listener, message);
    }
    if (socket.readyState === socket.OPEN) this.listeners.push(listener);
  }

  /**
   * Sends the current sections and posts in several messages, beginning with the first posts in each section. Only the
   * last message contains a number, because the client isn't up to date until it has received all of them.
   */
  private async sendPosts(listener: Listener, number: number) {
    const { data } = this;
    const { boardId, userId } = listener;
    const board = this.findReadableBoard(listener)!;
    send(listener, { type: 'refresh_wall_sections', payload: sectionRecords(data, boardId) });

    const posts = interleaveSections(visiblePostsOf(data, board, this.findListenerUser(listener)));
    for (let start = 0; start === 0 || start < posts.length; start += postsPerMessage) {
      const part = posts.slice(start, start + postsPerMessage).map((post) => ({
        attributes: postRecord(data, post, userId),
      }));
      const isLast = start + postsPerMessage >= posts.length;
      const payload = { data: part };
      send(listener, { type: 'refresh_wishes', payload, ...(isLast && { number }) });
      if (!isLast) await yieldToEventLoop(); // Send the first posts of a large board before preparing the rest.
    }
  }
}

const postsPerMessage = 200;

/** Returns the first post of each section, then the second post of each section, and so on. */
function interleaveSections(posts: Post[]): Post[] {
  const counts = new Map<number | null, number>();
  const places = new Map(
    posts.map((post) => {
      const { wall_section_id: section } = post.content;
      const place = counts.get(section) ?? 0;
      counts.set(section, place + 1);
      return [post, place];
    }),
  );
  return [...posts].sort((one, other) => places.get(one)! - places.get(other)!);
}

function send({ socket, boardId: wallId }: Listener, message: object) {
  socket.send(JSON.stringify({ wallId, ...message }));
}

function parse(text: string) {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}
