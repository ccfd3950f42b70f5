import { createListeners } from './listeners';

/** The state after an event, and the effects to carry out. */
export type Step<State, Effect> = { state: State; effects: readonly Effect[] };

export const withoutEffects = <State>(state: State): Step<State, never> => ({ state, effects: [] });

/**
 * A state machine. `step` is a plain function that computes the next state and its effects from an event.
 * `run` carries out one effect, and dispatches its result as another event.
 */
export function createMachine<State, Event, Effect>(
  initial: State,
  step: (state: State, event: Event) => Step<State, Effect>,
  run: (effect: Effect) => void,
) {
  let state = initial;
  const { subscribe, notify } = createListeners();

  return {
    state: () => state,
    subscribe,
    /** Calls the subscribers after a change that isn't part of the state. */
    notify,

    dispatch(event: Event) {
      const { state: next, effects } = step(state, event);
      if (next === state && effects.length === 0) return;
      state = next;
      effects.forEach(run);
      notify();
    },

    /** Resolves when `isSettled` returns true, or after `limit` milliseconds. */
    until: (isSettled: () => boolean, limit?: number) =>
      new Promise<void>((resolve) => {
        const end = () => {
          unsubscribe();
          clearTimeout(timer);
          resolve();
        };
        const check = () => {
          if (isSettled()) end();
        };
        const unsubscribe = subscribe(check);
        const timer = limit === undefined ? undefined : setTimeout(end, limit);
        check();
      }),
  };
}
