/*
 * Checks how a saved address becomes the parameters of the edit screen, which expects names where
 * the address has codes.
 */
import { toEditParams } from './editParams';
import type { Address } from './savedAddresses';

const address: Address = {
  ...{ id: 7, firstName: 'Mina', lastName: 'Okafor', address1: '12 Pier Road', address2: null },
  ...{ address3: null, countryCode: 'CA', stateCode: 'QC', city: 'Montreal', postCode: 'H2Y 1C6' },
  ...{ phone: null, defaultBilling: false, defaultShipping: false, isValidAddress: true },
};
const names = {
  getCountryNameByCode: (code: string) => (code === 'CA' ? 'Canada' : undefined),
  getStateNameByCode: () => 'Quebec',
  states: [],
};
const unnamed = () => undefined;

test('the edit screen gets the names of country and state, or the code of a state that is not loaded yet', () => {
  expect(toEditParams(address, names)).toMatchObject({
    address: { id: 7, countryCode: 'Canada', stateCode: 'Quebec' },
    defaultCountryOption: { id: 'CA', title: 'Canada' },
    defaultStateOption: { id: 'QC', title: 'Quebec' },
  });
  // The empty `states` list counts as loaded, so a state without a name is dropped, and its code
  // isn't shown.
  const unlisted = toEditParams(address, { ...names, getStateNameByCode: unnamed });
  expect(unlisted).toMatchObject({ address: { stateCode: '' }, defaultStateOption: undefined });
  // Undefined `states` means still loading, so here `QC` serves as both id and title.
  const unread = { ...names, getStateNameByCode: unnamed, states: undefined };
  expect(toEditParams(address, unread)?.defaultStateOption).toEqual({ id: 'QC', title: 'QC' });
  // `FR` has no name here, so there are no parameters at all.
  expect(toEditParams({ ...address, countryCode: 'FR' }, names)).toBeUndefined();
});
