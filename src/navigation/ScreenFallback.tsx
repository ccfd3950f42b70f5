import type { ReactNode } from 'react';

import { type FallbackHeaderLabel, FallbackHeader } from '../ui/headers/FallbackHeader';

export type ScreenFallbackProps = {
  header?: FallbackHeaderLabel;
  /** Shown while the screen's module loads. */
  loadingSign?: ReactNode;
};

/** Slides in with the header's back button, before the screen's content is rendered. */
export const ScreenFallback = ({ header, loadingSign }: ScreenFallbackProps) => (
  <>
    {header && <FallbackHeader label={header} />}
    {loadingSign}
  </>
);
