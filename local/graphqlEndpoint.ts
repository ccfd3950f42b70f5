/*
 * Answers a GraphQL request with the server's own handler, or with an answer that was switched on
 * for this operation. `answerGraphql` reads the operation's name, takes the matching entry from
 * `nextAnswers`, and logs the request before it waits for anything. Delays and holds can come
 * before the handler runs, after it, or both.
 */
import { setTimeout as wait } from 'node:timers/promises';

import { getOperationAST, parse } from 'graphql';

import type { LocalServerName, NextAnswer, NextAnswers } from './control/answers';
import type { RequestLog } from './control/requestLog';
import type { LocalGraphqlHandler, LocalShop } from './data/types';

type Endpoint = {
  name: LocalServerName;
  handle: LocalGraphqlHandler;
  shop: LocalShop;
  nextAnswers: NextAnswers;
  log: RequestLog;
};

type Operation = { name: string; variables: unknown };

/** Finds the operation's name in the query if the client sends no `operationName`. */
function readOperation(body: string): Operation {
  // A request without a JSON body, such as a GET, fails to parse here and gets the empty name.
  try {
    const { operationName, query, variables } = JSON.parse(body);
    if (typeof operationName === 'string') return { name: operationName, variables };
    return { name: getOperationAST(parse(String(query)))?.name?.value ?? '', variables };
  } catch {
    // If the request is invalid, the GraphQL server answers with the error.
    return { name: '', variables: undefined };
  }
}

const json = (content: unknown, status = 200) =>
  new Response(JSON.stringify(content), {
    status,
    headers: { 'content-type': 'application/json; charset=utf-8' },
  });

/**
 * The order decides: a refusal wins and carries `data` along, then comes `data` alone, then a bare
 * status as plain text. An entry that only delays or holds gives `undefined`, so the real handler
 * still answers.
 */
function switchedAnswer({ data, refusal, status }: NextAnswer): Response | undefined {
  if (refusal) return json({ data: data ?? null, errors: [{ path: [], ...refusal }] }, status);
  if (data) return json({ data }, status);
  if (status) return new Response(`Switched to ${status}`, { status });
  return undefined;
}

/** Answers one request. "closed" means: close the connection without an answer. */
export async function answerGraphql(
  { name, handle, shop, nextAnswers, log }: Endpoint,
  request: Request,
): Promise<Response | 'closed'> {
  // A body can be read only once, so this reads a clone and leaves the original for the handler.
  const body = request.method === 'POST' ? await request.clone().text() : '';
  const operation = readOperation(body);
  const next = nextAnswers.take(name, operation.name);
  const switched = next && switchedAnswer(next);
  // Logged before the waits, so a request that is still delayed or held is already in the log.
  log.add({
    server: name,
    operation: operation.name,
    variables: operation.variables,
    headers: Object.fromEntries(request.headers),
    receivedAt: new Date(shop.clock.now()).toISOString(),
    isSwitched: Boolean(switched ?? next?.noAnswer),
  });
  if (next?.delay) await wait(next.delay);
  if (next?.held === 'request') await nextAnswers.hold(operation.name);
  const instead = next?.noAnswer ? 'closed' : switched;
  // With `done`, the handler runs although its answer is thrown away: the request takes effect,
  // but the client sees the switched answer or a closed connection.
  const own = !instead || next?.done ? await handle(request) : undefined;
  if (next?.answerDelay) await wait(next.answerDelay);
  if (next?.held === 'answer') await nextAnswers.hold(operation.name);
  return instead ?? own ?? 'closed';
}
