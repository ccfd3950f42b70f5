import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';

import type { PullDirections } from './usePreventScrollOnPull';

const SLOP = 10;

/**
 * Browsers take a finger's way down or up for a scroll of their own and end the gesture, and they take the
 * end of a mouse's way for a click on what it began on. Where something is pulled neither is meant.
 */
export const usePreventScrollOnPull = (
  surface: RefObject<View | null>,
  getPullable: () => PullDirections,
): void => {
  const findPullable = useEffectEvent(getPullable);

  useEffect(() => {
    const node: unknown = surface.current;
    if (!(node instanceof HTMLElement)) return undefined;
    let start: { x: number; y: number; pullable: PullDirections } = {
      x: 0,
      y: 0,
      pullable: 'none',
    };
    const listening = new AbortController();
    const listen = <Name extends keyof HTMLElementEventMap>(
      name: Name,
      listener: (event: HTMLElementEventMap[Name]) => void,
    ) =>
      node.addEventListener(name, listener, {
        capture: true,
        passive: false,
        signal: listening.signal,
      });

    listen('pointerdown', ({ clientX, clientY }) => {
      start = { x: clientX, y: clientY, pullable: findPullable() };
    });
    listen('touchmove', (event) => {
      const touch = event.touches[0];
      if (!touch || start.pullable === 'none' || !event.cancelable) return;
      const down = touch.clientY - start.y;
      const pulled = start.pullable === 'both' ? Math.abs(down) : down;
      if (pulled <= Math.abs(touch.clientX - start.x)) return;
      event.preventDefault();
      // What the finger began on isn't pressed any more. A scroll, which would say so, never comes.
      if (pulled > SLOP) node.dispatchEvent(new Event('scroll'));
    });
    listen('dragstart', (event) => event.preventDefault());
    listen('click', (event) => {
      // A press of a key or of a screen reader has no place.
      if (event.detail > 0 && Math.abs(event.clientY - start.y) > SLOP) {
        event.preventDefault();
        event.stopPropagation();
      }
    });
    return () => listening.abort();
  }, [surface]);
};
