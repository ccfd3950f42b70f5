import type { ComponentType } from 'react';

import type { SalesPeriodInfo } from '../data/prices/salesPeriods';
import { useSalesInfo } from './salesInfo';

/** Passes the state of the sale to a class component. */
export const withSalesInfo = <Props extends object>(
  WrappedView: ComponentType<Props & SalesPeriodInfo>,
) =>
  function ViewWithSalesInfo(props: Props) {
    return <WrappedView {...props} {...useSalesInfo()} />;
  };
