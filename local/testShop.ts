import type { HeldOfCustomer } from './commerce/heldOfCustomer';
import type { NextAnswer } from './control/answers';
import type { LoggedRequest } from './control/requestLog';
import type { LocalSettings } from './data/types';
import { createLocalShop } from './server';

/** A local shop of a test's own, with its switches as functions. */
export async function openTestShop() {
  const { address, close } = await createLocalShop({ port: 0 });

  async function control<Answer>(method: string, place: string, content?: unknown) {
    const response = await fetch(`${address}/control/${place}`, {
      method,
      body: content === undefined ? undefined : JSON.stringify(content),
    });
    if (!response.ok) throw new Error(await response.text());
    const answer: Answer = await response.json();
    return answer;
  }

  return {
    control,
    commerceUrl: `${address}/graphql/commerce`,
    imageUrl: `${address}/images`,
    catalogueUrl: `${address}/graphql/catalogue`,
    answerNext: (...answers: NextAnswer[]) => control('POST', 'next-answers', answers),
    /** Lets go of requests and answers that a switch holds. */
    release: (operation?: string) => control('POST', 'release', { operation }),
    endSessions: () => control('POST', 'end-sessions'),
    /** What has reached the server, oldest first. */
    requests: (operation: string) =>
      control<LoggedRequest[]>('GET', `requests?operation=${operation}`),
    /** What the shop does until its reset, such as an automatic code. */
    set: (settings: LocalSettings) => control('POST', 'settings', settings),
    /** What the shop holds of a customer: how many orders, which pieces, which address. */
    customer: (email: string) =>
      control<HeldOfCustomer>('GET', `customer?email=${encodeURIComponent(email)}`),
    setClock: (now: number) => control('POST', 'clock', { now }),
    reset: () => control('POST', 'reset'),
    close,
  };
}
