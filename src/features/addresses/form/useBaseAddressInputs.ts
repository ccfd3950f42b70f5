/*
 * Gathers what the address inputs need into one object: the fields to show, the options and status
 * of the sheets, and the handlers for presses and choices. The country code from
 * `useCountryAndState` selects the layout and decides whether street predictions are offered.
 * Choices of country and state go back through `place`, which writes their names into the form,
 * while street, city and postal code are set here directly.
 */
import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { Keyboard } from 'react-native';

import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { useTranslation } from '../../../i18n/useTranslation';
import type { AddressComponent } from '../../../platform/googlePlacesBridge/contract';
import { EAddressField } from '../../../ui/forms/fieldNames';
import type { SelectOption } from '../../../ui/forms/optionSearch';
import { useEnclosingForm } from '../../../ui/forms/useEnclosingForm';
import { formattedCountryOptions } from '../countries';
import { mapAddressComponentsByCountry } from '../predictions/mapAddressComponentsByCountry';
import { toLayoutFields } from './addressLayout';
import { type CountryAndStateOptions, useCountryAndState } from './useCountryAndState';
import { useGetCheckoutPageLayout } from './useGetCheckoutPageLayout';

type Overlay = 'country' | 'state' | 'predictions';

export const useBaseAddressInputs = (options: CountryAndStateOptions) => {
  const { t } = useTranslation();
  const { clearErrors, control, setError, setValue } = useEnclosingForm();
  const {
    isMobileAddressPredictionEnabled,
    multivariateMobileAddressPredictionEnabledCountries: predictedCountries,
  } = useFeatureFlag();
  const place = useCountryAndState(options);
  const { countryCode, stateOptions } = place;
  const layout = useGetCheckoutPageLayout(countryCode);
  const address1: unknown = useWatch({ control, name: EAddressField.ADDRESS1 });

  // One value for all three sheets, so at most one is open and opening another replaces it.
  const [openOverlay, setOpenOverlay] = useState<Overlay>();
  const open = (overlay: Overlay) => {
    Keyboard.dismiss();
    setOpenOverlay(overlay);
  };
  /** Closes `overlay`, but not a sheet that was opened after it. */
  const close = (overlay: Overlay) =>
    setOpenOverlay((current) => (current === overlay ? undefined : current));

  // A list that is still loading must not look like a country without states, so `areStatesKnown`
  // is tested before the number of options.
  const statePlaceholder = () => {
    if (!place.areStatesKnown) return t('activityIndicator.loading');
    return stateOptions.length > 0
      ? t('addressController.stateInputFieldPlaceHolder')
      : t('addressController.notApplicable');
  };

  return {
    countryCode,
    fields: toLayoutFields(layout.checkoutPageLayout, t),
    isLayoutLoading: layout.isLoading,
    onFindPostalCodeLinkPress: layout.onFindPostalCodeLinkPress,
    phoneDescription:
      countryCode?.toLowerCase() === 'kr'
        ? t('addressController.phoneInputFieldSubtitleKR')
        : undefined,

    countryOptions: formattedCountryOptions(place.countries),
    countriesFailure: place.countriesFailure,
    isCountryOpen: openOverlay === 'country',
    openCountry: () => open('country'),
    closeCountry: () => close('country'),
    selectCountry(country: SelectOption) {
      close('country');
      place.pickCountry(country);
    },

    stateOptions,
    statePlaceholder: statePlaceholder(),
    isStateEnabled: stateOptions.length > 0 || place.hasState,
    isStateRequired: place.isStateRequired,
    areStatesLoading: !place.areStatesKnown,
    statesFailure: place.statesFailure,
    isStateOpen: openOverlay === 'state',
    // Opens the sheet if there are states or their list is still loading. Without a country it
    // puts an error on the state field instead, and for a country whose loaded list is empty the
    // press does nothing.
    handleStatePress() {
      if (countryCode && (stateOptions.length > 0 || !place.areStatesKnown)) {
        open('state');
      } else if (!countryCode) {
        setError(EAddressField.STATE_CODE, {
          type: 'manual',
          message: t('addressController.selectCountryRegionFirst'),
        });
      }
    },
    closeState: () => close('state'),
    selectState(state: SelectOption) {
      close('state');
      place.pickState(state);
    },

    address1: typeof address1 === 'string' ? address1 : '',
    isPredicting:
      isMobileAddressPredictionEnabled &&
      predictedCountries.includes(countryCode?.toLowerCase() ?? ''),
    arePredictionsOpen: openOverlay === 'predictions',
    openPredictions: () => open('predictions'),
    closePredictions: () => close('predictions'),
    // Overwrites only the parts that were found: a place with a street but no city leaves the
    // typed city as it is. The state is the exception, since `pickStateByName` removes it if no
    // name was found. Without a country or components nothing changes and the sheet stays open.
    fillPlace(components: readonly AddressComponent[]) {
      if (!countryCode || components.length === 0) return;
      const found = mapAddressComponentsByCountry(components, countryCode);
      if (found.address) setValue(EAddressField.ADDRESS1, found.address);
      if (found.city) setValue(EAddressField.CITY, found.city);
      if (found.postalCode) setValue(EAddressField.POST_CODE, found.postalCode);
      clearErrors([EAddressField.ADDRESS1, EAddressField.CITY, EAddressField.POST_CODE]);
      // Stores the name with an empty `id`; `useCountryAndState` swaps it for the state's code
      // once the list is loaded, or drops the state if the name is unknown. This also clears the
      // errors of country and state.
      place.pickStateByName(found.stateName);
      close('predictions');
    },
    takeTypedStreet(street: string) {
      setValue(EAddressField.ADDRESS1, street);
      clearErrors(EAddressField.ADDRESS1);
      close('predictions');
    },
  };
};
