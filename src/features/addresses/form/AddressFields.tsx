import type { ReactElement } from 'react';
import { type TextInput, View } from 'react-native';

import type { AddressFieldType } from '../../../data/commerce/generated';
import { EAddressField } from '../../../ui/forms/fieldNames';
import { useTextInputFocusNext } from '../../../ui/forms/useTextInputFocusNext';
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
  type TypedFieldViewProps,
} from './fieldViews';
import type { useBaseAddressInputs } from './useBaseAddressInputs';
import { useScrollToError } from './useScrollToError';

type Inputs = ReturnType<typeof useBaseAddressInputs>;

type FieldRow = {
  /** The field's name in the form. The shop's layouts may use another name for it. */
  name: EAddressField;
  draw: (typed: TypedFieldViewProps, inputs: Inputs) => ReactElement;
  /** The value is chosen in a sheet, not typed, so the keyboard's "next" key doesn't lead to this field. */
  isPicked?: true;
};

const FIELDS: Readonly<Record<AddressFieldType, FieldRow | null>> = {
  firstName: {
    name: EAddressField.FIRST_NAME,
    draw: (typed) => <FirstNameView {...typed} />,
  },
  lastName: {
    name: EAddressField.LAST_NAME,
    draw: (typed) => <LastNameView {...typed} />,
  },
  address1: {
    name: EAddressField.ADDRESS1,
    draw: (typed, { isPredicting, openPredictions }) => (
      <Address1View {...typed} onPress={isPredicting ? openPredictions : undefined} />
    ),
  },
  company: {
    name: EAddressField.ADDRESS2,
    draw: (typed) => <Address2View {...typed} />,
  },
  countryCode: {
    name: EAddressField.COUNTRY_CODE,
    draw: ({ label }, { openCountry }) => <CountryView label={label} onPress={openCountry} />,
    isPicked: true,
  },
  stateCode: {
    name: EAddressField.STATE_CODE,
    draw: ({ label }, inputs) => (
      <StateView
        label={label}
        onPress={inputs.handleStatePress}
        placeholder={inputs.statePlaceholder}
        isEnabled={inputs.isStateEnabled}
        isRequired={inputs.isStateRequired}
      />
    ),
    isPicked: true,
  },
  city: {
    name: EAddressField.CITY,
    draw: (typed) => <CityView {...typed} />,
  },
  postalCode: {
    name: EAddressField.POST_CODE,
    draw: (typed, { onFindPostalCodeLinkPress }) => (
      <PostalCodeView {...typed} onFindPostalCodeLinkPress={onFindPostalCodeLinkPress} />
    ),
  },
  // Has no row of its own, because `PostalCodeView` shows this link.
  postalCodeLookupLink: null,
  phone: {
    name: EAddressField.PHONE,
    draw: (typed, { phoneDescription }) => <PhoneView {...typed} description={phoneDescription} />,
  },
};

/** The fields of an address, in the order that the country uses. */
export function AddressFields(inputs: Inputs) {
  const { inputRefCallback, focusNextCallback } = useTextInputFocusNext();
  const viewOf = useScrollToError();

  return inputs.fields.map(({ type, label }, position) => {
    const next = inputs.fields[position + 1]?.type;
    const isSearched = next === 'address1' && inputs.isPredicting;
    const nextRow = next && FIELDS[next];
    const hasNextInput = Boolean(nextRow && !nextRow.isPicked && !isSearched);
    const typed = {
      label,
      fieldRefCallback: (input: TextInput | null) => inputRefCallback(position, input),
      // Keeps the keyboard open if the next field needs it, too.
      submitBehavior: hasNextInput ? ('submit' as const) : ('blurAndSubmit' as const),
      onSubmitEditing: hasNextInput ? () => focusNextCallback(position + 1) : undefined,
    };
    // The shop may send fields that this version of the app doesn't know.
    const row = FIELDS[type];
    return (
      <View key={type} ref={viewOf(row?.name)}>
        {row?.draw(typed, inputs)}
      </View>
    );
  });
}
