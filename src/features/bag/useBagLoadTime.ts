import { useEffect, useEffectEvent, useRef } from 'react';

import { monitoring } from '../../platform/monitoring';
import type { LineItem } from './lineItems';

/** How many rows fit on a phone's screen. */
const FIRST_ROWS = 4;

/** Reports the screen's load time, once the bag and the first images have loaded. */
export const useBagLoadTime = (items: readonly LineItem[], loadingCart: boolean) => {
  const ended = useRef(new Set<string>());
  const progress = useRef<'before' | 'reading' | 'read' | 'reported'>('before');

  const report = () => {
    const pictures = items.slice(0, FIRST_ROWS).flatMap(({ images: [first] }) => first ?? []);
    if (progress.current !== 'read' || !pictures.every((one) => ended.current.has(one))) return;
    progress.current = 'reported';
    monitoring.addTiming('screen_load_time');
  };

  const follow = useEffectEvent(() => {
    if (loadingCart && progress.current === 'before') progress.current = 'reading';
    if (!loadingCart && progress.current === 'reading') progress.current = 'read';
    report();
  });
  useEffect(() => follow(), [loadingCart, items]);

  return (image: string) => {
    ended.current.add(image);
    report();
  };
};
