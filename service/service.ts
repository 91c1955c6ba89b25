import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { destination } from './addresses';
import { AppFiles } from './app_files';
import { readBody } from './bodies';
import { Control } from './control';
import type { BoardSeed } from './data/board_seed';
import { createData, resetData } from './data/data';
import { manyBoards } from './data/many_boards';
import { Gateway, send } from './gateway';
import { json, notFoundPage, Reply } from './replies';
import { Realtime } from './realtime';
import { createRoutes } from './routes/all';
import { WebViews } from './web_views';

type Options = {
  /** The folder of the built browser app; without one the service answers alone. */
  app?: string;
  /** The next free port is taken when this one is in use. 0 asks for any. */
  port?: number;
  /** Beside those that are always there, until the first reset. */
  boards?: BoardSeed[];
};

export async function startService({ app, port = 4600, boards }: Options = {}) {
  const data = createData(boards);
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

  async function answer(message: IncomingMessage, response: ServerResponse) {
    const { pathname } = new URL(message.url ?? '/', 'http://gateway');
    const method = message.method ?? 'GET';
    if (pathname.startsWith('/_control/')) {
      const command = pathname.slice('/_control/'.length);
      const result = control.answer(method, command, await readBody(message));
      return send(response, result === undefined ? notFoundPage : json(200, result));
    }
    if (pathname === '/_web_view') {
      const headers = webViews.answer(message, await readBody(message));
      return send(response, headers ? new Reply(204, headers) : notFoundPage);
    }
    const target = destination(message);
    if (target) return gateway.answer(message, response, target);
    const encodings = message.headers['accept-encoding']?.toString();
    return send(response, (await files?.get(pathname, encodings)) ?? notFoundPage);
  }

  const server = createServer((message, response) => {
    answer(message, response).catch((error: NodeJS.ErrnoException) => {
      // A browser that leaves a page drops what it was still sending.
      if (error.code !== 'ECONNRESET') {
        console.error(`A request could not be answered: ${error.message}`);
      }
      response.destroy();
    });
  });
  server.on('upgrade', (message, connection, head) => realtime.accept(message, connection, head));
  // A test must not send its next request into a connection that is just being closed as idle.
  server.keepAliveTimeout = 0;
  return {
    address: `http://localhost:${await listen(server, port)}`,
    /** The log, the faults and the way back to the start, for tests. */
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
