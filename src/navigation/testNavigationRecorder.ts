import { createListeners } from '../base/listeners';
import { navigationRef } from './navigationRef';

type Route = { key: string; name?: string; params?: unknown };

/** For tests without screens: records what the app opens, the newest last. */
export function recordNavigation() {
  const opened: unknown[] = [];
  const state = createListeners();
  /** Screens that were pushed over the others, such as a payment's page. */
  let pages: Route[] = [];
  let front: Route | undefined;
  const dispatch = (action: unknown) => {
    const done = typeof action === 'function' ? action({ routes: [] }) : action;
    opened.push(done);
    if (done.type !== 'PUSH') return;
    pages = [...pages, { key: `page ${opened.length}`, ...done.payload }];
    state.notify();
  };
  Reflect.set(navigationRef, 'current', {
    dispatch,
    getRootState: () => ({ type: 'stack', index: pages.length - 1, routes: pages }),
    getCurrentRoute: () => front,
    addListener: (_event: string, listener: () => void) => state.subscribe(listener),
    removeListener: () => {},
  });
  return {
    opened: opened as readonly unknown[],
    /** The customer goes on to another screen. */
    leave() {
      front = { key: 'another screen' };
    },
    openPages: () => pages,
    /** Closes the pages as a link or the phone's back button would. */
    closePages() {
      pages = [];
      state.notify();
    },
  };
}
