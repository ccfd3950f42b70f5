import { useEffect, useState } from 'react';

import { timings } from '../timings';

/**
 * Whether a cover that hides a whole page shows for a wait. After a short wait it would only flicker. Once it
 * shows, it stays long enough to be read, however soon the wait ends: what it covers must stay disabled, too.
 */
export const useLoadingOverlayVisibility = (isWaiting: boolean): boolean => {
  const [cover, setCover] = useState<'none' | 'new' | 'read'>('none');
  if (cover === 'read' && !isWaiting) setCover('none');
  const next = cover === 'new' ? 'read' : cover === 'none' && isWaiting ? 'new' : undefined;
  useEffect(() => {
    if (!next) return undefined;
    const timer = setTimeout(setCover, timings.time500, next);
    return () => clearTimeout(timer);
  }, [next]);
  return cover === 'new' || (cover === 'read' && isWaiting);
};
