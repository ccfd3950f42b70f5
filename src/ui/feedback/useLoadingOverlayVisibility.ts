import { useEffect, useState } from 'react';

import { timings } from '../timings';

/**
 * Whether to show an overlay that hides a whole page during a wait. During a short wait, the overlay would
 * only flicker, so it isn't shown. Once shown, it stays long enough to be read, even if the wait is over.
 * Keep the covered content disabled as long as this is true.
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
