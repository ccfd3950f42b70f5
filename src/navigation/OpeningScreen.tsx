import type { ReactNode } from 'react';

import { type OpeningLabel, OpeningHeader } from '../ui/headers/OpeningHeader';

export type OpeningScreenProps = {
  header?: OpeningLabel;
  /** While the screen's module loads. */
  loadingSign?: ReactNode;
};

/** Slides in with the way back, before its content is drawn. */
export const OpeningScreen = ({ header, loadingSign }: OpeningScreenProps) => (
  <>
    {header && <OpeningHeader label={header} />}
    {loadingSign}
  </>
);
