import { useDeferredValue, type ReactNode } from 'react';

type ContentAfterFrameProps = {
  /** What stands there until then. */
  frame?: ReactNode;
  children: ReactNode;
};

/** Answers a touch with the frame alone, and draws the content right after it, in work that the next touch interrupts. */
export const ContentAfterFrame = ({ frame = null, children }: ContentAfterFrameProps) =>
  useDeferredValue(true, false) ? children : frame;
