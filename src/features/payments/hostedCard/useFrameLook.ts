import { useEffect, useEffectEvent, useRef } from 'react';

import type { useHPCIView } from './useHPCIView';

type FrameLook = { cardType: string; hasNumberError: boolean; hasCvvError: boolean };

/** Styles the fields of the frame. */
export const useFrameLook = (
  { status, callPage, changeWebViewElementClasses }: ReturnType<typeof useHPCIView>,
  { cardType, hasNumberError, hasCvvError }: FrameLook,
) => {
  const shownType = useRef('');
  const isLoaded = status === 'loaded';
  const markNumber = useEffectEvent(() =>
    changeWebViewElementClasses('ccNum', hasNumberError ? 'error' : ''),
  );
  const markCvv = useEffectEvent(() =>
    changeWebViewElementClasses('ccCVV', hasCvvError ? 'error' : ''),
  );
  const showType = useEffectEvent(() => {
    callPage('changeCardType', shownType.current, cardType);
    shownType.current = cardType;
  });
  useEffect(() => markNumber(), [isLoaded, hasNumberError]);
  useEffect(() => markCvv(), [isLoaded, hasCvvError]);
  useEffect(() => showType(), [isLoaded, cardType]);
};
