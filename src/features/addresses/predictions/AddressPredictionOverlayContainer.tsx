import { FormProvider } from 'react-hook-form';

import { useTranslation } from '../../../i18n/useTranslation';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { FullScreenSheet } from '../../../ui/sheets/FullScreenSheet';
import { appTestIDs } from '../../../ui/testIDs';
import { AddressPredictionTextInput } from './AddressPredictionTextInput';
import { googlePlaceModule } from './googlePlaceModule';
import {
  type PredictionSearch,
  useAddressPredictionContainer,
} from './useAddressPredictionContainer';

type AddressPredictionContainerProps = PredictionSearch & {
  onStreetTyped: (street: string) => void;
};

function AddressPredictionContainer({ onStreetTyped, ...search }: AddressPredictionContainerProps) {
  const { t } = useTranslation();
  const { form, isLatin, predictions, hasNoResult, typedStreet, handlePredictionSelect } =
    useAddressPredictionContainer(search);
  return (
    <FormProvider {...form}>
      <AddressPredictionTextInput
        name="street"
        // Focuses the field again if the customer reopens the sheet while it is closing.
        autoFocus={search.isOpen}
        predictions={predictions}
        onPredictionSelect={(placeId) => void handlePredictionSelect(placeId)}
        errorMessage={isLatin ? undefined : t('addressPrediction.charactersNotSupported')}
        noPredictionMessage={hasNoResult ? t('addressPrediction.noPrediction') : undefined}
        typedStreet={typedStreet}
        onStreetTyped={onStreetTyped}
      />
    </FormProvider>
  );
}

type AddressPredictionOverlayContainerProps = AddressPredictionContainerProps & {
  /** Called by the Cancel button, and again each time the sheet has closed. */
  closeOverlayHandler: () => void;
};

const WITHOUT_COUNTRY = ['ca', 'us'];

/** A sheet that suggests streets while the customer types. */
export function AddressPredictionOverlayContainer({
  closeOverlayHandler,
  ...search
}: AddressPredictionOverlayContainerProps) {
  const { t } = useTranslation();
  const ids = appTestIDs.AddressPredictionOverlayContainer;
  const shippingCountry = search.countries.join(';');
  return (
    <FullScreenSheet
      isOpen={search.isOpen}
      onOpened={() => void logAppEvent(EventType.AddressPredictionOpened, shippingCountry)}
      onClosed={() => {
        googlePlaceModule.resetSession();
        closeOverlayHandler();
      }}
      title={{ text: t('addressController.addressLine1InputFieldTitle'), testID: ids.title }}
      leftButton={{
        label: t('header.cancel'),
        onPress() {
          closeOverlayHandler();
          void logAppEvent(EventType.AddressPredictionCancelClicked, shippingCountry);
        },
        testID: ids.cancelButton,
      }}
    >
      <AddressPredictionContainer
        {...search}
        countries={search.countries.length > 0 ? search.countries : WITHOUT_COUNTRY}
      />
    </FullScreenSheet>
  );
}
