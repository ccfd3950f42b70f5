import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';

import { timings } from '../../../ui/timings';
import type { GalleryKeys } from './useGalleryKeys';

/** Moves the gallery by arrow keys and mouse wheel, too. Enter and space already arrive as taps. */
export const useGalleryKeys = (stage: RefObject<View | null>, keys: GalleryKeys): void => {
  const press = useEffectEvent((key: string): boolean => {
    const act = {
      ArrowDown: keys.next,
      ArrowRight: keys.next,
      ArrowUp: keys.previous,
      ArrowLeft: keys.previous,
      Escape: keys.close,
    }[key];
    act?.();
    return act !== undefined;
  });

  useEffect(() => {
    const node: unknown = stage.current;
    if (!(node instanceof HTMLElement)) return undefined;
    let lastTurn = 0;
    const handleKey = (event: KeyboardEvent) => {
      if (event.target === node && press(event.key)) event.preventDefault();
    };
    const handleWheel = (event: WheelEvent) => {
      event.preventDefault();
      // One turn of the wheel fires many events, but moves on by one picture only.
      if (event.timeStamp - lastTurn > timings.time200)
        press(event.deltaY > 0 ? 'ArrowDown' : 'ArrowUp');
      lastTurn = event.timeStamp;
    };
    node.addEventListener('keydown', handleKey);
    node.addEventListener('wheel', handleWheel, { passive: false });
    return () => {
      node.removeEventListener('keydown', handleKey);
      node.removeEventListener('wheel', handleWheel);
    };
  }, [stage]);
};
