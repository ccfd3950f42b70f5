import { useEffect, useState } from 'react';

import { timings } from '../timings';

/**
 * Whether an overlay should hide the whole page during a wait. The overlay skips short waits, and stays long
 * enough to be read. Keep the page disabled while this is true.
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
