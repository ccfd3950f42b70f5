/** The lists that show an order's status, by the names of their requests. */
export const orderLists = ['GetOrderHistory', 'GetOrders'];
