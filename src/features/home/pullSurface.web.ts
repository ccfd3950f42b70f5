import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';

const SLOP = 10;

/**
 * Browsers take a finger's way down for a scroll of their own and end the gesture, and they take the end
 * of a mouse's way for a click on what it began on. At the top of the list neither is meant.
 */
export const usePullSurface = (surface: RefObject<View | null>, isAtTop: () => boolean): void => {
  const isPullable = useEffectEvent(isAtTop);

  useEffect(() => {
    const node: unknown = surface.current;
    if (!(node instanceof HTMLElement)) return undefined;
    let start = { x: 0, y: 0, canPull: false };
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
      start = { x: clientX, y: clientY, canPull: isPullable() };
    });
    listen('touchmove', (event) => {
      const touch = event.touches[0];
      if (!touch || !start.canPull || !event.cancelable) return;
      const down = touch.clientY - start.y;
      if (down <= Math.abs(touch.clientX - start.x)) return;
      event.preventDefault();
      // What the finger began on isn't pressed any more. A scroll, which would tell it, never comes.
      if (down > SLOP) node.dispatchEvent(new Event('scroll'));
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
