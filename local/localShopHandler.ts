import type { IncomingMessage, ServerResponse } from 'node:http';

import { createCatalogueHandler } from './catalogue/catalogueServer';
import { createCommerceHandler } from './commerce/commerceServer';
import { createCommerceState } from './commerce/createCommerceState';
import { createNextAnswers } from './control/answers';
import type { LocalServerName } from './control/answers';
import { answerControl } from './control/controlHandler';
import { createRequestLog } from './control/requestLog';
import { createShop } from './data/createShop';
import { readFont } from './fonts';
import { answerGraphql } from './graphqlEndpoint';
import { drawPicture } from './images/drawPicture';
import { toPixels } from './images/toPixels';
import { answerShell } from './shell/shellHandler';
import { answerWeb } from './web/answerWeb';

type Next = () => void;
type Content = { type: string; body: string | Uint8Array };

/** The first parts of the paths that the shop answers itself. All other paths belong to the app. */
const SHOP_PATHS = ['graphql', 'fonts', 'images', 'shell', 'control', '@web'];

async function readBody(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(Buffer.from(chunk));
  return Buffer.concat(chunks).toString('utf8');
}

async function toWebRequest(request: IncomingMessage, url: URL): Promise<Request> {
  const headers = Object.entries(request.headers).flatMap(([name, value]): [string, string][] =>
    value === undefined ? [] : [[name, String(value)]],
  );
  const hasBody = request.method !== 'GET' && request.method !== 'HEAD';
  return new Request(url, {
    method: request.method,
    headers,
    body: hasBody ? await readBody(request) : undefined,
  });
}

async function sendWebResponse(answer: Response, response: ServerResponse) {
  response.writeHead(answer.status, Object.fromEntries(answer.headers));
  response.end(Buffer.from(await answer.arrayBuffer()));
}

/** Sends one byte and closes the connection. Without the byte, browsers would send the request again. */
const breakOff = ({ socket }: IncomingMessage) => socket.end('?', () => socket.destroy());

function openShop() {
  const shop = createShop();
  const customers = createCommerceState(shop);
  return {
    shop,
    customers,
    catalogue: createCatalogueHandler(shop),
    commerce: createCommerceHandler(customers),
    nextAnswers: createNextAnswers(),
    log: createRequestLog(),
  };
}

/** The header that names a request's shop. Browser tests that run in parallel have one shop each. */
const SHOP_HEADER = 'korvel-shop';

/** Creates the handler for all paths of the shop. Any Node.js server can use it. */
export function createLocalShopHandler() {
  const shops = new Map<string, ReturnType<typeof openShop>>();
  const open = (name: string) => {
    const opened = openShop();
    shops.set(name, opened);
    return opened;
  };
  const nameOf = ({ headers }: IncomingMessage) => String(headers[SHOP_HEADER] ?? '');
  const shopOf = (request: IncomingMessage) => {
    const name = nameOf(request);
    return shops.get(name) ?? open(name);
  };

  async function answerEndpoint(
    name: LocalServerName,
    url: URL,
    request: IncomingMessage,
    response: ServerResponse,
  ) {
    const state = shopOf(request);
    const endpoint = { ...state, name, handle: state[name] };
    const answer = await answerGraphql(endpoint, await toWebRequest(request, url));
    if (answer === 'closed') breakOff(request);
    else await sendWebResponse(answer, response);
  }

  async function read(
    firstPart: string | undefined,
    place: string,
    { search, searchParams: query }: URL,
    request: IncomingMessage,
  ): Promise<Content | undefined> {
    switch (firstPart) {
      case 'fonts':
        return readFont(place);
      case 'images': {
        const drawing = drawPicture(shopOf(request).shop, decodeURIComponent(place));
        if (drawing === undefined) return undefined;
        return typeof drawing === 'string'
          ? { type: 'image/svg+xml', body: drawing }
          : { type: 'image/jpeg', body: await toPixels(drawing) };
      }
      case 'shell': {
        const type = place === 'country' ? 'text/plain' : 'application/json';
        const body = answerShell(shopOf(request).customers, place, query);
        return body === undefined ? undefined : { type, body };
      }
      case '@web':
        return answerWeb(shopOf(request).customers, place, search, await readBody(request));
      case 'control': {
        const body = await readBody(request);
        const answer = answerControl(
          { ...shopOf(request), reset: () => void open(nameOf(request)) },
          `${request.method} ${place}`,
          query,
          body,
        );
        return answer === undefined
          ? undefined
          : { type: 'application/json', body: JSON.stringify(answer) };
      }
      default:
        return undefined;
    }
  }

  async function handle(request: IncomingMessage, response: ServerResponse, next: Next) {
    const url = new URL(request.url ?? '/', `http://${request.headers.host ?? 'localhost'}`);
    const [, firstPart, ...rest] = url.pathname.split('/');
    const place = rest.join('/');
    if (firstPart === 'graphql' && (place === 'catalogue' || place === 'commerce')) {
      return answerEndpoint(place, url, request, response);
    }
    const content = await read(firstPart, place, url, request);
    if (!content) {
      if (!SHOP_PATHS.includes(firstPart ?? '')) return next();
      response.writeHead(404, { 'content-type': 'text/plain; charset=utf-8' });
      return response.end(`Nothing here: ${url.pathname}\n`);
    }
    const isLasting = firstPart === 'fonts' || firstPart === 'images';
    response.writeHead(200, {
      'content-type': content.type,
      'cache-control': isLasting ? 'public, max-age=86400' : 'no-cache',
    });
    response.end(content.body);
  }

  return (request: IncomingMessage, response: ServerResponse, next: Next) => {
    handle(request, response, next).catch((error: unknown) => {
      if (response.headersSent) return response.destroy();
      response.writeHead(400, { 'content-type': 'text/plain; charset=utf-8' });
      response.end(error instanceof Error ? error.message : String(error));
    });
  };
}
