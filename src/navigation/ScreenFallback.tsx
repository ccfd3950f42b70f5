import type { ReactNode } from 'react';

import { type FallbackHeaderLabel, FallbackHeader } from '../ui/headers/FallbackHeader';

export type ScreenFallbackProps = {
  header?: FallbackHeaderLabel;
  /** While the screen's module loads. */
  loadingSign?: ReactNode;
};

/** Slides in with the way back, before its content is drawn. */
export const ScreenFallback = ({ header, loadingSign }: ScreenFallbackProps) => (
  <>
    {header && <FallbackHeader label={header} />}
    {loadingSign}
  </>
);
