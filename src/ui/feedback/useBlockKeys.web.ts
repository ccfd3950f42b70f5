import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';

const isUnder = (cover: DOMRect, element: Element) => {
  const { left, top, width, height } = element.getBoundingClientRect();
  const [x, y] = [left + width / 2, top + height / 2];
  return x >= cover.left && x <= cover.right && y >= cover.top && y <= cover.bottom;
};

/** Elements under the cover keep the focus, but react to no key except Tab and Escape. */
export const useBlockKeys = (cover: RefObject<View | null>): void => {
  useEffect(() => {
    const node: unknown = cover.current;
    if (!(node instanceof HTMLElement)) return undefined;
    const keep = (event: KeyboardEvent) => {
      const { target, key } = event;
      if (key === 'Tab' || key === 'Escape' || !(target instanceof Element)) return;
      if (node.parentElement?.contains(target) && isUnder(node.getBoundingClientRect(), target)) {
        event.preventDefault();
        event.stopPropagation();
      }
    };
    window.addEventListener('keydown', keep, { capture: true });
    return () => window.removeEventListener('keydown', keep, { capture: true });
  }, [cover]);
};
