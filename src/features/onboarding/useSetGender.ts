import type { Gender } from '../../base/enums';
import { useCustomer } from '../../state/customer';
import { useBraze } from '../../telemetry/engagement/braze';

/** Saves the department that a customer prefers, and reports it to the engagement platform. */
export const useSetGender = () => {
  const { customerId, isLoggedIn, setPreferredGender } = useCustomer();
  const { setBrazeGender } = useBraze();
  return (gender: Gender) => {
    setPreferredGender(gender);
    setBrazeGender(gender, isLoggedIn && customerId ? String(customerId) : undefined);
  };
};
