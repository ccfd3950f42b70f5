import { Gender } from '../../base/enums';

type Redirect = { gender: string; count: number };

/**
 * Sorts the departments that a search may lead to, the likeliest first. Equal ones keep the server's order.
 */
export const sortRedirects = (
  redirects: readonly Redirect[],
  searched: Gender,
  preferred: Gender | null,
): Redirect[] => {
  const isLater = ({ gender }: Redirect) =>
    searched === preferred ? gender === Gender.EverythingElse : gender !== preferred;
  return [...redirects].sort((one, other) => Number(isLater(one)) - Number(isLater(other)));
};

export const toGender = (key: string | undefined): Gender | undefined =>
  Object.values(Gender).find((gender) => gender === key);
