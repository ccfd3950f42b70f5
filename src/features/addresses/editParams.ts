import type { EditAddressRouteParams } from '../../navigation/routeParams';
import type { readStates } from './countryStates';
import type { Address } from './savedAddresses';

type Names = Pick<ReturnType<typeof readStates>, 'getStateNameByCode'> & {
  getCountryNameByCode: (code: string) => string | undefined;
  states: unknown;
};

/** What the edit screen starts from; nothing while the country's name isn't known. */
export const toEditParams = (
  address: Address,
  { getCountryNameByCode, getStateNameByCode, states }: Names,
): EditAddressRouteParams | undefined => {
  const { countryCode, stateCode } = address;
  const countryName = getCountryNameByCode(countryCode);
  if (!countryName) return undefined;
  // Without the shop's list a state can't be judged: it stays, by its code.
  const stateName =
    (stateCode && getStateNameByCode(stateCode, countryCode)) ||
    (states ? undefined : stateCode) ||
    undefined;
  return {
    address: { ...address, countryCode: countryName, stateCode: stateName ?? '' },
    defaultCountryOption: { id: countryCode, title: countryName },
    defaultStateOption: stateCode && stateName ? { id: stateCode, title: stateName } : undefined,
  };
};
