import process from 'node:process';

const { env } = process;
const { URL } = globalThis;

/** The native side of the app's HTTP requests. The local shop answers them. */
export function createRequests({ SharedObject, askShop, system, complain }) {
  /** The local shop plays the app's servers and all external hosts. No request leaves the machine. */
  async function fetchForApp(address, { method, headers }, body) {
    const { host, origin, pathname, search } = new URL(address);
    const servers = {
      [env.APP_SYNC_API_URL]: '/graphql/commerce',
      [env.HALCYRA_API_URL]: '/graphql/catalogue',
    };
    const place = servers[origin + pathname] ?? `/@web/${host}${pathname}`;
    const answer = await askShop(
      place + search,
      { method, headers: Object.fromEntries(headers) },
      body,
    );
    if (/^<!doctype html/i.test(answer.text)) {
      complain(`The app asks ${address}, where only a web page is`);
    }
    return answer;
  }

  class NativeResponse extends SharedObject {
    get status() {
      return this.answer.status;
    }
    get _rawHeaders() {
      return this.answer.headers;
    }
    async text() {
      return this.answer.text;
    }
  }

  class NativeRequest extends SharedObject {
    constructor(response) {
      super();
      this.start = async (...sent) => {
        // The app treats this error as a lost connection.
        if (!system.isConnected()) throw new Error('The phone has no connection');
        response.answer = await fetchForApp(...sent);
      };
    }
    cancel() {}
  }

  return { modules: { ExpoFetchModule: { NativeRequest, NativeResponse } } };
}
