/** The profile's way into the programme. */
export const LoyaltyProfileSection = () => null;
