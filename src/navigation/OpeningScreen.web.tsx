import { useLayoutEffect } from 'react';

import { useLongWait } from '../ui/feedback/useLongWait';
import { OpeningHeader } from '../ui/headers/OpeningHeader';
import { beginOpening } from './coveredScreens.web';
import type { OpeningScreenProps } from './OpeningScreen';

const Nothing = () => {
  useLayoutEffect(beginOpening, []);
  return null;
};

/** Screens don't slide in browsers: the last one stays until the new one is drawn, or is long in loading. */
export const OpeningScreen = ({ header, loadingSign }: OpeningScreenProps) =>
  useLongWait(Boolean(loadingSign)) ? (
    <>
      {header && <OpeningHeader label={header} />}
      {loadingSign}
    </>
  ) : (
    <Nothing />
  );
