import type { Gender } from '../../base/enums';
import { useCustomer } from '../../state/customer';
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
