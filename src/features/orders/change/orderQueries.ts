const lists = ['GetOrderHistory', 'GetOrders'];
const details = ['getOrderDetails', 'GetOrder'];

const only =
  (names: readonly string[]) =>
  ({ queryName = '' }: { queryName?: string }) =>
    names.includes(queryName);

/** The open lists show an order's status. */
export const refetchLists = { refetchQueries: 'active' as const, onQueryUpdated: only(lists) };

/** For a change whose answer was lost: it may have been made. */
export const refetchOrders = {
  include: 'active' as const,
  onQueryUpdated: only([...lists, ...details]),
};
