import { useCustomer } from '../../state/customer';
import type { Gender } from '../../state/enums';
import { useBraze } from '../../telemetry/engagement/braze';

/** Keeps the department that a customer prefers, and tells the engagement platform. */
export const useSetGender = () => {
  const { customerId, isLoggedIn, setPreferredGender } = useCustomer();
  const { setBrazeGender } = useBraze();
  return (gender: Gender) => {
    setPreferredGender(gender);
    setBrazeGender(gender, isLoggedIn && customerId ? String(customerId) : undefined);
  };
};
