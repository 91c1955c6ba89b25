import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { setImmediate as nextTurn } from 'node:timers/promises';
import { type WebSocket, WebSocketServer } from 'ws';
import { destination } from './addresses';
import type { Control } from './control';
import { may } from './access';
import type { Post } from './data/boards';
import type { Data } from './data/data';
import type { Person } from './data/people';
import { postRecord, postsFor, sectionRecords } from './records/posts';

/** Something that happened on a board. The numbers count up, and tell a listener what it missed. */
export type Message = {
  number: number;
  boardId: number;
  type: string;
  /** What it says to this reader: their own votes, say, differ. Without a payload it is not for them. */
  payloadFor: (reader?: Person) => unknown;
  /** Told to this person alone. */
  userId?: number;
};

type Listener = { socket: WebSocket; boardId: number; userId?: number };

/** Told by a board's starting state, too: whoever has a newer one must not hear them again. */
const toldByState = ['edit_wall', 'wall_follow', 'wall_follows_count'];

/** Tells everybody who has a board open what the others do there. */
export class Realtime {
  private readonly sockets = new WebSocketServer({ noServer: true });
  private listeners: Listener[] = [];
  private readonly pulse = setInterval(() => this.sendToAll('{}'), 20_000).unref();

  constructor(
    private readonly data: Data,
    private readonly control: Control,
  ) {}

  announce(message: Omit<Message, 'number'>) {
    const told = { ...message, number: this.data.messages.length + 1 };
    this.data.messages.push(told);
    for (const listener of this.listeners) this.tell(listener, told);
  }

  private tell(listener: Listener, { boardId, userId, type, number, payloadFor }: Message) {
    if (listener.boardId !== boardId) return;
    // The board has been closed to them, and they hear nothing more.
    if (!this.boardFor(listener)) return listener.socket.close(4403, 'This board is private');
    if (userId !== undefined && userId !== listener.userId) return;
    const payload = payloadFor(this.personOf(listener));
    if (payload !== undefined) send(listener, { type, number, payload });
  }

  private personOf = ({ userId }: Listener) => this.data.people.find(({ id }) => id === userId);

  private boardFor(listener: Listener) {
    const board = this.data.boards.find(({ id }) => id === listener.boardId);
    return board && may(this.data, board, 'read', this.personOf(listener)) ? board : undefined;
  }

  /** Takes over a request that asks to become a socket. */
  accept(request: IncomingMessage, connection: Duplex, head: Buffer) {
    const target = destination(request);
    if (target?.path !== '/realtime') return void connection.destroy();
    const entry = {
      ...target,
      method: 'GET',
      query: {},
      headers: request.headers,
      body: undefined,
    };
    this.control.log.push(entry);
    if (this.control.takeFault(entry)) return void connection.destroy();
    this.sockets.handleUpgrade(request, connection, head, (socket) => {
      socket.on('message', (text) => this.join(socket, String(text)));
      socket.on('close', () => {
        this.listeners = this.listeners.filter((one) => one.socket !== socket);
      });
    });
  }

  /** Ends all connections without a word, as a lost network does. */
  breakConnections() {
    for (const socket of this.sockets.clients) socket.terminate();
  }

  /** Sends this text to everybody, whatever it is. */
  sendToAll(text: string) {
    for (const socket of this.sockets.clients) socket.send(text);
  }

  close() {
    clearInterval(this.pulse);
    this.breakConnections();
  }

  private async join(socket: WebSocket, text: string) {
    const { token, wallId, since: last } = parse(text);
    const pass = this.data.channelPasses.get(token);
    if (!pass || pass.boardId !== wallId) return socket.close(4401, 'This token does not fit');

    const { boardId, userId, number } = pass;
    const listener = { socket, boardId, userId };
    if (!this.boardFor(listener)) return socket.close(4403, 'This board is private');
    // After a new start of the service its numbers begin again, and the listener with them.
    const since = last <= this.data.messages.length ? last : undefined;
    const start: number = since ?? number;
    send(listener, { type: 'joined', number: since });
    if (since === undefined) await this.greet(listener, start);
    for (const message of this.data.messages) {
      const isKnown = toldByState.includes(message.type) && message.number <= number;
      if (message.number > start && !isKnown) this.tell(listener, message);
    }
    if (socket.readyState === socket.OPEN) this.listeners.push(listener);
  }

  /**
   * Posts and sections as they are now, the first posts of each section first. Whoever has heard the last part knows
   * everything up to the number.
   */
  private async greet(listener: Listener, number: number) {
    const { data } = this;
    const { boardId, userId } = listener;
    const board = this.boardFor(listener)!;
    send(listener, { type: 'refresh_wall_sections', payload: sectionRecords(data, boardId) });

    const posts = firstOfEachSection(postsFor(data, board, this.personOf(listener)));
    for (let start = 0; start === 0 || start < posts.length; start += postsPerMessage) {
      const part = posts.slice(start, start + postsPerMessage).map((post) => ({
        attributes: postRecord(data, post, userId),
      }));
      const isLast = start + postsPerMessage >= posts.length;
      const payload = { data: part };
      send(listener, { type: 'refresh_wishes', payload, ...(isLast && { number }) });
      if (!isLast) await nextTurn(); // the first posts of a large board are on their way before the last are read
    }
  }
}

const postsPerMessage = 200;

/** In their order, but so that every section has its first posts before any has its later ones. */
function firstOfEachSection(posts: Post[]): Post[] {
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
