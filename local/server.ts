import { createServer } from 'node:http';
import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import path from 'node:path';

import send from 'send';

import { createLocalShopHandler } from './localShopHandler';

type LocalShopOptions = {
  /** 0 takes any free port. */
  port: number;
  /** The folder of the app's browser build. Without it, only the shop's servers answer. */
  distFolder?: string;
  /** Delays GraphQL answers and pictures, like a phone's network. In milliseconds; 0 by default. */
  latency?: number;
};

const listen = (server: Server, port: number) =>
  new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, resolve);
  });

/**
 * Browsers may cache built files, because their names contain a hash of their content. Pages have no hash.
 */
const cacheRule = (pathname: string) =>
  /[-.][0-9a-f]{16,}\./.test(pathname) ? 'public, max-age=31536000, immutable' : 'no-cache';

/**
 * Sends a file of the built app. If there is no such file and the browser wants a page, sends the app's page,
 * which reads the URL.
 */
function sendFile(root: string, request: IncomingMessage, response: ServerResponse) {
  const { pathname } = new URL(request.url ?? '/', 'http://localhost');
  const isPage = path.extname(pathname) === '' || request.headers.accept?.includes('text/html');
  const sendPlace = (place: string, orElse: () => void) =>
    send(request, place, { root, dotfiles: 'allow', cacheControl: false })
      .on('headers', () => response.setHeader('cache-control', cacheRule(place)))
      .on('directory', orElse)
      .on('error', orElse)
      .pipe(response);
  const refuse = () => sendNothing(request, response);
  sendPlace(pathname, isPage ? () => sendPlace('/index.html', refuse) : refuse);
}

function sendNothing({ url }: IncomingMessage, response: ServerResponse) {
  response.writeHead(404, { 'content-type': 'text/plain; charset=utf-8' });
  response.end(`Nothing here: ${url}\n`);
}

/** Serves the built app, and all servers that it needs, on one port. */
export async function createLocalShop({ port, distFolder, latency = 0 }: LocalShopOptions) {
  const handle = createLocalShopHandler();
  const answer = (request: IncomingMessage, response: ServerResponse) =>
    handle(request, response, () =>
      distFolder ? sendFile(distFolder, request, response) : sendNothing(request, response),
    );
  const server = createServer((request, response) => {
    if (latency && /^\/(graphql|images)\//.test(request.url ?? '')) {
      setTimeout(answer, latency, request, response);
    } else answer(request, response);
  });
  await listen(server, port);
  const address = server.address();
  const openPort = typeof address === 'object' && address ? address.port : port;
  return {
    /** The shop's URL, without a slash at the end. */
    address: `http://localhost:${openPort}`,
    close: () =>
      new Promise<void>((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}
