type SocketEvents = {
  onOpen: () => void;
  onText: (text: string) => void;
  onError: (error: Error) => void;
  /**
   * Called when the service refuses the connection because the user has lost access to the board. Called again after
   * each refused retry, so that the caller gets another chance to fetch the reason.
   */
  onRefused: () => void;
};

const refusedCode = 4403;

const initialRetryDelay = 1_000;
const maxRetryDelay = 30_000;
/**
 * In milliseconds. The service sends a message at least every 20 seconds, so after this long without one, the
 * connection must be dead.
 */
const idleTimeout = 45_000;

export class ReconnectingSocket {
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
    // Reconnect if no message arrives for too long, because a connection can die without a close event, for example
    // when the device changes networks.
    const restartIdleTimer = () => {
      clearTimeout(this.timer);
      this.timer = setTimeout(
        () => this.reconnect('No messages arrived for too long'),
        idleTimeout,
      );
    };
    restartIdleTimer();

    socket.onopen = this.events.onOpen;
    socket.onmessage = ({ data }) => {
      this.failures = 0;
      restartIdleTimer();
      this.events.onText(String(data));
    };
    socket.onclose = ({ code }) => {
      if (code === refusedCode) this.events.onRefused();
      this.reconnect('The connection was closed');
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
    // While a socket is connecting, Android ignores `close` and opens the socket anyway, so close it again when it
    // opens.
    socket.onopen = () => socket.close();
    socket.close();
    this.socket = undefined;
  }

  private reconnect(reason: string) {
    this.close();
    this.events.onError(new Error(reason));
    const wait = Math.min(maxRetryDelay, initialRetryDelay * 2 ** this.failures);
    this.failures += 1;
    // The random delay keeps all users from reconnecting at the same moment after an outage.
    this.timer = setTimeout(() => this.open(), wait * (0.5 + Math.random() / 2));
  }
}
