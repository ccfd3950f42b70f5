/** What the loyalty views know of the customer. */
export const useLoyalty = () => ({
  shouldShowLogoutMessage: false,
  isLoyaltyEnabledForCustomer: false,
  refetchLoyaltyProfile: () => {},
});
