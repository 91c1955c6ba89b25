import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { getRequestTarget } from './gatewayUrls';
import { AppFiles } from './appFiles';
import { readBody } from './requestBody';
import { Control } from './control';
import type { BoardSeed } from './data/boardSeed';
import { createData, resetData } from './data/data';
import { manyBoards } from './data/manyBoards';
import type { User } from './data/users';
import { Gateway, send } from './gateway';
import { notFoundReply, Reply } from './replies';
import { Realtime } from './realtime';
import { createRoutes } from './routes/all';
import { WebViews } from './webViews';

type Options = {
  /** The folder with the built browser app. If omitted, only the service runs. */
  app?: string;
  /** If this port is in use, the next free one is used. 0 selects any free port. */
  port: number;
  /** Additional boards, which exist until the first reset. */
  boards?: BoardSeed[];
  /** Additional users, who exist until the first reset. */
  users?: User[];
};

export async function startService({ app, port, boards, users }: Options) {
  const data = createData(boards, users);
  const control = new Control(
    (hasManyBoards) => {
      realtime.breakConnections();
      resetData(data, hasManyBoards ? manyBoards : []);
    },
    () => data.tokens.clear(),
  );
  const realtime = new Realtime(data, control);
  const files = app ? new AppFiles(app) : undefined;
  const webViews = new WebViews();
  const gateway = new Gateway(createRoutes(data, control, realtime), control, webViews);

  async function handleRequest(message: IncomingMessage, response: ServerResponse) {
    const { pathname } = new URL(message.url ?? '/', 'http://gateway');
    if (pathname === '/_web_view') {
      const headers = webViews.handle(message, await readBody(message));
      return send(response, headers ? new Reply(204, headers) : notFoundReply);
    }
    const target = getRequestTarget(message);
    if (target) return gateway.handle(message, response, target);
    const encodings = message.headers['accept-encoding']?.toString();
    return send(response, (await files?.get(pathname, encodings)) ?? notFoundReply);
  }

  const server = createServer((message, response) => {
    handleRequest(message, response).catch((error: NodeJS.ErrnoException) => {
      // Browsers cancel pending requests whenever the user leaves a page, so don't log `ECONNRESET`.
      if (error.code !== 'ECONNRESET') {
        console.error(`A request failed: ${error.message}`);
      }
      response.destroy();
    });
  });
  server.on('upgrade', (message, connection, head) =>
    realtime.acceptConnection(message, connection, head),
  );
  // Don't close idle connections. A test could send its next request just as the connection closes.
  server.keepAliveTimeout = 0;
  return {
    address: `http://localhost:${await listen(server, port)}`,
    control,
    realtime,
    close: () =>
      new Promise<void>((resolve) => {
        realtime.close();
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

function listen(server: Server, port: number): Promise<number> {
  return new Promise((resolve, reject) => {
    server.once('error', (error: NodeJS.ErrnoException) => {
      if (error.code !== 'EADDRINUSE' || port === 0) reject(error);
      else resolve(listen(server, port + 1));
    });
    server.listen(port, () => {
      server.removeAllListeners('error');
      resolve((server.address() as AddressInfo).port);
    });
  });
}
