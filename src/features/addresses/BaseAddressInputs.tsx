/*
 * Renders the inputs of an address together with three overlays: the address predictions, the
 * countries and the states. All of them share the state of one hook, so a choice made in an
 * overlay goes back through that hook to the fields. The overlays are siblings of the fields, not
 * children.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { LoadingIndicator } from '../../ui/feedback/LoadingIndicator';
import { CheckboxField } from '../../ui/forms/CheckboxField';
import { EAddressField } from '../../ui/forms/fieldNames';
import { SelectOverlay } from '../../ui/forms/SelectOverlay';
import { appTestIDs } from '../../ui/testIDs';
import { AddressFields } from './form/AddressFields';
import { useBaseAddressInputs } from './form/useBaseAddressInputs';
import type { CountryAndStateOptions } from './form/useCountryAndState';
import { AddressPredictionOverlayContainer } from './predictions/AddressPredictionOverlayContainer';

/**
 * Apart from the two props below, everything is passed on unchanged to `useBaseAddressInputs`.
 */
type BaseAddressInputsProps = CountryAndStateOptions & {
  /** Shows a checkbox that makes this address the default shipping address. */
  enableDefaultShipping?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The fields of an address. Must be rendered inside a `Form`. */
export function BaseAddressInputs({
  enableDefaultShipping = false,
  style,
  ...options
}: BaseAddressInputsProps) {
  const { t } = useTranslation();
  // Holds the values, the open flags and the handlers for all parts below. Call it once only: a
  // second call would have its own open flags, and the fields and overlays would no longer agree.
  const inputs = useBaseAddressInputs(options);
  // Billing forms use these IDs too, since the component doesn't know which kind of address it
  // shows.
  const ids = appTestIDs.ShippingAddress;
  // The loading indicator replaces only the fields and the checkbox; the overlays stay mounted
  // while the layout loads. Predictions are limited to the selected country, with an empty list if
  // there is none. For countries, an empty list of options means loading. States have their own
  // flag, so an empty list of them isn't by itself taken as loading.
  return (
    <View style={style}>
      {inputs.isLayoutLoading ? (
        <LoadingIndicator label={t('activityIndicator.loading')} />
      ) : (
        <>
          <AddressFields {...inputs} />
          {enableDefaultShipping ? (
            <CheckboxField
              name={EAddressField.DEFAULT_SHIPPING}
              label={t('addressController.setAsDefaultAddress')}
              labelTestID={ids.setAsDefaultShippingLabel}
              checkboxTestID={ids.setAsDefaultShippingCheckbox}
            />
          ) : null}
        </>
      )}
      <AddressPredictionOverlayContainer
        isOpen={inputs.arePredictionsOpen}
        closeOverlayHandler={inputs.closePredictions}
        countries={inputs.countryCode ? [inputs.countryCode] : []}
        onPredictionSelected={inputs.fillPlace}
        startingText={inputs.address1}
        onStreetTyped={inputs.takeTypedStreet}
      />
      <SelectOverlay
        isOpen={inputs.isCountryOpen}
        close={inputs.closeCountry}
        onSelect={inputs.selectCountry}
        options={inputs.countryOptions}
        isLoading={inputs.countryOptions.length === 0}
        failure={inputs.countriesFailure}
        title={t('addressController.countryInputFieldTitle')}
        headerTestID={ids.countryRegionHeading}
        optionsTestID={ids.selectCountryOption}
        cancelButtonTestID={ids.countryCancelButton}
      />
      <SelectOverlay
        isOpen={inputs.isStateOpen}
        close={inputs.closeState}
        onSelect={inputs.selectState}
        options={inputs.stateOptions}
        isLoading={inputs.areStatesLoading}
        failure={inputs.statesFailure}
        title={t('addressController.stateInputFieldTitle')}
        headerTestID={ids.stateHeading}
        optionsTestID={ids.selectStateOption}
        cancelButtonTestID={ids.stateCancelButton}
      />
    </View>
  );
}
