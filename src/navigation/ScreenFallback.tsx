import type { ReactNode } from 'react';

import { type FallbackHeaderLabel, FallbackHeader } from '../ui/headers/FallbackHeader';

export type ScreenFallbackProps = {
  header?: FallbackHeaderLabel;
  /** Shown while the screen's module loads. */
  loadingSign?: ReactNode;
};

/**
 * Shown while the screen slides in, until its content is rendered. The header already has its back button.
 */
export const ScreenFallback = ({ header, loadingSign }: ScreenFallbackProps) => (
  <>
    {header && <FallbackHeader label={header} />}
    {loadingSign}
  </>
);
