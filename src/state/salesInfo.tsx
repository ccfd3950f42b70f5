import { useEffect, useEffectEvent, useState, useSyncExternalStore, type ReactNode } from 'react';

import { createContext } from '../base/createContext';
import { notifyAtTimes } from '../base/notifyAtTimes';
import { QuentaModule } from '../base/quenta/quentaModule';
import { useFeatureFlag } from '../base/settings/featureFlags';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { persistStoredKey } from '../base/storage/storedState';
import { useAutoRetry } from '../base/useAutoRetry';
import { useGetSalesInfoQuery } from '../data/commerce/operations';
import { catalogueEndpoint, commerceEndpoint } from '../data/operationFactory';
import {
  computeSalesPeriodInfo,
  getSalesInfoPeriod,
  parseDate,
  parseDynamicDateFormat,
  type SalesPeriodInfo,
} from '../data/prices/salesPeriods';
import { useCustomer } from './customer';

const { Provider, useContext } = createContext<SalesPeriodInfo>();

export const useSalesInfo = useContext;

/** The current sales period. It is computed at every render, and when one of the `dates` is reached. */
const usePeriod = (readPeriod: () => SalesPeriodInfo, dates: readonly Date[]): SalesPeriodInfo => {
  const moments = dates.map(Number).join();
  const watch = (notify: () => void) => notifyAtTimes(moments.split(',').map(Number), notify);
  // Returns a text, because `useSyncExternalStore` would take each new object for a change.
  const read = () => JSON.stringify(readPeriod());
  const period = useSyncExternalStore(watch, read, read);
  return JSON.parse(period);
};

const useSalesInfoState = (): SalesPeriodInfo => {
  const { customerPrivateSaleTags } = useCustomer();
  const {
    isDeprecateGetSaleInfoEnabled: areDatesInFlags,
    multivariatePublicSaleDates: publicSale,
    multivariatePrivateSaleDates: privateSale,
  } = useFeatureFlag();
  // The cache may contain dates from an earlier client, so `cache-and-network` requests the newest ones, too.
  const query = useGetSalesInfoQuery({
    skip: areDatesInFlags,
    fetchPolicy: 'cache-and-network',
  });
  const { data } = query;
  useAutoRetry(query);

  const { startAt, endAt, privateSaleStartAt, privateSaleEndAt } = data?.getSalesInfo ?? {};
  const period = usePeriod(
    () =>
      areDatesInFlags
        ? computeSalesPeriodInfo({
            customerPrivateSaleTags,
            publicSaleStartDate: publicSale.startDate,
            publicSaleEndDate: publicSale.endDate,
            privateSaleStartDate: privateSale.startDate,
            privateSaleEndDate: privateSale.endDate,
          })
        : getSalesInfoPeriod({ customerPrivateSaleTags, data }),
    areDatesInFlags
      ? [publicSale.startDate, publicSale.endDate, privateSale.startDate, privateSale.endDate].map(
          parseDynamicDateFormat,
        )
      : [startAt, endAt, privateSaleStartAt, privateSaleEndAt].map(parseDate),
  );

  // If the sale dates come from the flags, the result is stored for analytics, which can't read flags.
  const isSale = period.isCurrenlyInSalesPeriod;
  const isPrivateSale = period.isUserEligibleForPrivateSales;
  useEffect(() => {
    if (areDatesInFlags) {
      void persistStoredKey(ELocalStorageKey.ANALYTICS_SALES_PARAMS, {
        isDeprecateGetSaleInfoEnabled: true,
        is_sale: isSale ? 1 : 0,
        is_private_sale: isPrivateSale ? 1 : 0,
      });
    }
  }, [areDatesInFlags, isSale, isPrivateSale]);

  return period;
};

/**
 * Milliseconds to wait after a sale has begun or ended, because the servers' clocks may be a little behind.
 * Random, so that the phones don't all send their requests at the same moment.
 */
const saleChangeDelay = () => 1000 + Math.random() * 4000;

/**
 * Calls `act` shortly after a sale has begun or ended for this customer. A login or a new invitation doesn't
 * count.
 */
export const useOnSaleChange = (act: () => void): void => {
  const info = useContext();
  const { customerId, customerPrivateSaleTags } = useCustomer();
  const customer = JSON.stringify([customerId || 0, customerPrivateSaleTags]);
  const sales =
    info.salesOrPrivateSalesEnabled === null
      ? null
      : [info.isCurrenlyInSalesPeriod, info.isUserEligibleForPrivateSales].map(Boolean).join();
  const [known, setKnown] = useState({ customer, sales, saleChanges: 0 });
  if (sales !== null && (sales !== known.sales || customer !== known.customer)) {
    const isSaleChange = known.sales !== null && customer === known.customer;
    setKnown({ customer, sales, saleChanges: known.saleChanges + Number(isSaleChange) });
  }
  const { saleChanges } = known;
  const handleSaleChange = useEffectEvent(act);
  useEffect(() => {
    if (saleChanges === 0) return;
    const timer = setTimeout(() => handleSaleChange(), saleChangeDelay());
    return () => clearTimeout(timer);
  }, [saleChanges]);
};

const RefreshOnSaleChange = () => {
  useOnSaleChange(() => {
    commerceEndpoint.refreshAll();
    catalogueEndpoint.refreshAll();
    QuentaModule.refreshHomePage();
  });
  return null;
};

export function SalesInfosProvider({ children }: { children: ReactNode }) {
  return (
    <Provider value={useSalesInfoState()}>
      <RefreshOnSaleChange />
      {children}
    </Provider>
  );
}
