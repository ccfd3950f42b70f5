import type { EditAddressRouteParams } from '../../navigation/routeParams';
import type { readStates } from './countryStates';
import type { Address } from './savedAddresses';

type Names = Pick<ReturnType<typeof readStates>, 'getStateNameByCode'> & {
  getCountryNameByCode: (code: string) => string | undefined;
  states: unknown;
};

/** The parameters of the edit screen. Undefined until the name of the country is known. */
export const toEditParams = (
  address: Address,
  { getCountryNameByCode, getStateNameByCode, states }: Names,
): EditAddressRouteParams | undefined => {
  const { countryCode, stateCode } = address;
  const countryName = getCountryNameByCode(countryCode);
  if (!countryName) return undefined;
  // Until the list of states is loaded, the state's code is used as its name.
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
