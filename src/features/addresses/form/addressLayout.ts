import type {
  AddressFieldType,
  GetCheckoutPageLayoutQuery,
} from '../../../data/commerce/generated';
import type { MessageKey } from '../../../i18n/messageKeys';

type PageLayout = NonNullable<GetCheckoutPageLayoutQuery['getCheckoutPageLayout']>;
export type LayoutField = { type: AddressFieldType; label: string };

const FIXED_LAYOUT: readonly { type: AddressFieldType; title: MessageKey }[] = [
  { type: 'firstName', title: 'addressController.firstNameInputFieldTitle' },
  { type: 'lastName', title: 'addressController.lastNameInputFieldTitle' },
  { type: 'address1', title: 'addressController.addressLine1InputFieldTitle' },
  { type: 'company', title: 'addressController.addressLine2InputFieldTitle' },
  { type: 'countryCode', title: 'addressController.countryInputFieldTitle' },
  { type: 'stateCode', title: 'addressController.stateInputFieldTitle' },
  { type: 'city', title: 'addressController.cityInputFieldTitle' },
  { type: 'postalCode', title: 'addressController.zipCodeInputFieldTitle' },
  { type: 'phone', title: 'addressController.phoneInputFieldTitle' },
];

/** The fields that every address must have. The app ignores a layout that lacks one of them. */
const INDISPENSABLE = FIXED_LAYOUT.map(({ type }) => type).filter(
  (type) => type !== 'company' && type !== 'stateCode',
);

/** Countries where the parts of an address have another order. */
const LOCALISED_COUNTRIES = ['jp', 'kr'];

export const hasOwnLayout = (countryCode: string) =>
  LOCALISED_COUNTRIES.includes(countryCode.toLowerCase());

/** The fields from top to bottom, as `layout` lists them, or as in `FIXED_LAYOUT` if `layout` is unusable. */
export const toLayoutFields = (
  layout: PageLayout | undefined,
  t: (key: MessageKey) => string,
): LayoutField[] => {
  const usual = FIXED_LAYOUT.map(({ type, title }) => ({ type, label: t(title) }));
  const localised = layout?.addressForm ?? [];
  const isUsable = INDISPENSABLE.every((needed) => localised.some(({ type }) => type === needed));
  if (!isUsable) return usual;
  return localised.map(({ type, label }) => ({
    type,
    label: label || (usual.find((field) => field.type === type)?.label ?? ''),
  }));
};

/** The URL of the page where customers can look up their postal code. */
export const findLookupPage = (layout: PageLayout | undefined): string | undefined =>
  layout?.addressForm?.find(({ type }) => type === 'postalCodeLookupLink')?.value || undefined;
