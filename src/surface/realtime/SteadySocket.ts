type SocketEvents = {
  onOpen: () => void;
  onText: (text: string) => void;
  onError: (error: Error) => void;
  /**
   * The board is closed to this reader. Told with each attempt until the socket is closed: whoever then asks the service
   * why may get no answer.
   */
  onRefused: () => void;
};

const refused = 4403;

const firstWait = 1_000;
const longestWait = 30_000;
/** The service says something every 20 seconds. */
const longestSilence = 45_000;

/** A WebSocket that comes back by itself until it is closed. */
export class SteadySocket {
  private socket: WebSocket | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private failures = 0;

  constructor(
    private readonly address: string,
    private readonly events: SocketEvents,
  ) {}

  open() {
    this.close();
    const socket = new WebSocket(this.address);
    this.socket = socket;
    // A connection that dies without a word, as between two networks, is told by its silence.
    const expectNews = () => {
      clearTimeout(this.timer);
      this.timer = setTimeout(() => this.comeBack('The channel fell silent'), longestSilence);
    };
    expectNews();

    socket.onopen = this.events.onOpen;
    socket.onmessage = ({ data }) => {
      this.failures = 0;
      expectNews();
      this.events.onText(String(data));
    };
    socket.onclose = ({ code }) => {
      if (code === refused) this.events.onRefused();
      this.comeBack('The channel was closed');
    };
  }

  send(message: object) {
    if (this.socket?.readyState === 1) this.socket.send(JSON.stringify(message));
  }

  close() {
    clearTimeout(this.timer);
    const { socket } = this;
    if (!socket) return;
    socket.onmessage = socket.onclose = null;
    // Android does not hear of it while it connects, and opens the socket all the same.
    socket.onopen = () => socket.close();
    socket.close();
    this.socket = undefined;
  }

  private comeBack(reason: string) {
    this.close();
    this.events.onError(new Error(reason));
    const wait = Math.min(longestWait, firstWait * 2 ** this.failures);
    this.failures += 1;
    // A class that lost its service together does not come back in the same moment.
    this.timer = setTimeout(() => this.open(), wait * (0.5 + Math.random() / 2));
  }
}
