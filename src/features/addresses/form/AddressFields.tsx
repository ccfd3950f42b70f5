import { View } from 'react-native';

import type { AddressFieldType } from '../../../data/commerce/generated';
import { useTranslation } from '../../../i18n/useTranslation';
import { EAddressField } from '../../../ui/forms/fieldNames';
import { useTextInputFocusNext } from '../../../ui/forms/useTextInputFocusNext';
import type { LayoutField } from './addressLayout';
import {
  Address1View,
  Address2View,
  CityView,
  CountryView,
  FirstNameView,
  LastNameView,
  PhoneView,
  PostalCodeView,
  StateView,
} from './fieldViews';
import type { useBaseAddressInputs } from './useBaseAddressInputs';
import { useScrollToError } from './useScrollToError';

const TYPED = ['firstName', 'lastName', 'address1', 'company', 'city', 'postalCode', 'phone'];

/** What the shop's layouts call otherwise than the form does. */
const FORM_FIELDS: { [Type in AddressFieldType]?: EAddressField } = {
  firstName: EAddressField.FIRST_NAME,
  lastName: EAddressField.LAST_NAME,
  address1: EAddressField.ADDRESS1,
  company: EAddressField.ADDRESS2,
  countryCode: EAddressField.COUNTRY_CODE,
  stateCode: EAddressField.STATE_CODE,
  city: EAddressField.CITY,
  postalCode: EAddressField.POST_CODE,
  phone: EAddressField.PHONE,
};

/** The fields in the order of the country. */
export function AddressFields(inputs: ReturnType<typeof useBaseAddressInputs>) {
  const { t } = useTranslation();
  const { inputRefCallback, focusNextCallback } = useTextInputFocusNext();
  const viewOf = useScrollToError();

  const drawField = ({ type, label }: LayoutField, position: number) => {
    const next = inputs.fields[position + 1]?.type;
    const isSearched = next === 'address1' && inputs.isPredicting;
    const leadsOn = next !== undefined && TYPED.includes(next) && !isSearched;
    const typed = {
      label,
      fieldRefCallback: (input: Parameters<typeof inputRefCallback>[1]) =>
        inputRefCallback(position, input),
      // The keyboard stays where there is more to type.
      submitBehavior: leadsOn ? ('submit' as const) : ('blurAndSubmit' as const),
      onSubmitEditing: leadsOn ? () => focusNextCallback(position + 1) : undefined,
    };
    switch (type) {
      case 'firstName':
        return <FirstNameView {...typed} />;
      case 'lastName':
        return <LastNameView {...typed} />;
      case 'address1':
        return (
          <Address1View
            {...typed}
            onPress={inputs.isPredicting ? inputs.openPredictions : undefined}
          />
        );
      case 'company':
        return <Address2View {...typed} />;
      case 'countryCode':
        return <CountryView label={label} onPress={inputs.openCountry} />;
      case 'stateCode':
        return (
          <StateView
            label={label}
            onPress={inputs.handleStatePress}
            placeholder={inputs.statePlaceholder}
            isEnabled={inputs.isStateEnabled}
            isRequired={inputs.isStateRequired}
          />
        );
      case 'city':
        return <CityView {...typed} />;
      case 'postalCode':
        return (
          <PostalCodeView {...typed} onFindPostalCodeLinkPress={inputs.onFindPostalCodeLinkPress} />
        );
      case 'phone':
        return (
          <PhoneView
            {...typed}
            description={
              inputs.countryCode?.toLowerCase() === 'kr'
                ? t('addressController.phoneInputFieldSubtitleKR')
                : undefined
            }
          />
        );
      default:
        return null;
    }
  };

  return inputs.fields.map((field, position) => (
    <View key={field.type} ref={viewOf(FORM_FIELDS[field.type])}>
      {drawField(field, position)}
    </View>
  ));
}
