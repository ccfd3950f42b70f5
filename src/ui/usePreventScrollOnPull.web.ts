import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';

import type { PullDirections } from './usePreventScrollOnPull';

const SLOP = 10;

/**
 * Lets the customer pull a component up or down without scrolling the page. Also ignores the click at the end
 * of a pull with the mouse.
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
      // A `scroll` event makes React Native Web cancel the press, so that a pull presses nothing.
      if (pulled > SLOP) node.dispatchEvent(new Event('scroll'));
    });
    listen('dragstart', (event) => event.preventDefault());
    listen('click', (event) => {
      // A click by key or screen reader has no position; its `detail` is 0.
      if (event.detail > 0 && Math.abs(event.clientY - start.y) > SLOP) {
        event.preventDefault();
        event.stopPropagation();
      }
    });
    return () => listening.abort();
  }, [surface]);
};
