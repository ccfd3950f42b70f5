/** The customer's latest orders, in the profile. */
export const OrderHistoryWidget = () => null;
