import { useEffect, useEffectEvent, useRef } from 'react';
import { useFormState } from 'react-hook-form';

import { useTranslation } from '../../i18n/useTranslation';
import { announce } from '../announce';
import { useOnScreenCheck } from '../initialFocus';

/**
 * If a required choice is missing when the form is submitted, screen readers read out `label` and the error.
 */
export const useAnnounceMissingChoice = (label: string, isMissing: boolean): void => {
  const { t } = useTranslation();
  const { submitCount } = useFormState();
  const isOnScreen = useOnScreenCheck();
  const followed = useRef(submitCount);
  const follow = useEffectEvent(() => {
    const isNew = submitCount > followed.current;
    followed.current = submitCount;
    return isNew && isMissing
      ? announce(`${label}, ${t('error.requiredField')}`, { isOnScreen })
      : undefined;
  });
  useEffect(() => follow(), [submitCount]);
};
