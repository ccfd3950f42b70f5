import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { openListing } from '../../navigation/openListing';
import { useSalesInfo } from '../../state/salesInfo';
import { useBraze } from '../../telemetry/engagement/braze';
import { BrazeEventName } from '../../telemetry/engagement/brazeNames';
import type { ProductErrand } from './productPage';
import { getViewProperties } from './viewProperties';

/** Does once what the page's answers call for. */
export const useErrand = (errand: ProductErrand | undefined): void => {
  const isFocused = useIsFocused();
  const { isCurrenlyInSalesPeriod, isCurrenlyInPrivateSalesPeriod } = useSalesInfo();
  const { sendBrazeEvent } = useBraze();

  const doneKey = useRef<string>(undefined);
  const carryOut = useEffectEvent(() => {
    // The same errand comes with every answer, under the same key.
    if (!errand || errand.key === doneKey.current) return;
    doneKey.current = errand.key;
    if (errand.type === 'giveWay') {
      const { gender, brand } = errand;
      openListing({ gender, ...(brand && { filters: { brands: [brand] } }) });
      return;
    }
    sendBrazeEvent({
      name: BrazeEventName.pdpViewed,
      properties: getViewProperties(errand, {
        isSale: Boolean(isCurrenlyInSalesPeriod),
        isPrivateSale: Boolean(isCurrenlyInPrivateSalesPeriod),
      }),
    });
  });
  const key = errand?.key;
  useEffect(() => {
    // Nobody is led away from what lies over the page.
    if (isFocused) carryOut();
  }, [key, isFocused]);
};
