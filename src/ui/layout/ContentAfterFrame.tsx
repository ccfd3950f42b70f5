import { useDeferredValue, type ReactNode } from 'react';

/**
 * Leaves its place empty in the frame that answers a touch, and draws the content right after it, in
 * work that the next touch interrupts.
 */
export const ContentAfterFrame = ({ children }: { children: ReactNode }) =>
  useDeferredValue(true, false) ? children : null;
