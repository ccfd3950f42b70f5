import { renderHook } from '@testing-library/react-native';

import { record } from '../../../platform/record';
import { EOrderHistoryTab } from '../orderEnumerations';
import { useHistoryLoadTimes } from './useHistoryLoadTimes';

const { ORDERS, RETURNS } = EOrderHistoryTab;
const loggedMessages = () => record.of('monitoring.log').map(([, message]) => message);

test('the load time is logged once for the orders, and then once for the returns', () => {
  const shown = { ordersCount: 3, returnsCount: 1, isOrdersReturnsV2Enabled: true };
  const { result, rerender } = renderHook(useHistoryLoadTimes, {
    initialProps: { ...shown, activeTab: RETURNS },
  });
  result.current(0);
  expect(loggedMessages()).toEqual([]);

  rerender({ ...shown, activeTab: ORDERS });
  [0, 1, 1, 7].forEach((position) => result.current(position));
  expect(loggedMessages()).toEqual([]);
  result.current(2);
  result.current(2);
  expect(loggedMessages()).toEqual(['order_history_screen_loading_time']);

  rerender({ ...shown, activeTab: RETURNS });
  result.current(0);
  expect(loggedMessages()).toEqual(['order_history_screen_loading_time', 'returns_loading_time']);
});
