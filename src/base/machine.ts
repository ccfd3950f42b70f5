import { createListeners } from './listeners';

/** What a state becomes after an event, and what has to be done about it. */
export type Step<State, Effect> = { state: State; effects: readonly Effect[] };

/** A step that asks for nothing. */
export const withoutEffects = <State>(state: State): Step<State, never> => ({ state, effects: [] });

/**
 * Holds a state that changes by events alone. `step` is a plain function, tested by a table of events;
 * `run` carries out one effect, and reports what comes of it by another event.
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
    /** For a change of what is read beside the state. */
    notify,

    dispatch(event: Event) {
      const { state: next, effects } = step(state, event);
      if (next === state && effects.length === 0) return;
      state = next;
      effects.forEach(run);
      notify();
    },

    /** Resolves once this holds, or after so many milliseconds. */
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
