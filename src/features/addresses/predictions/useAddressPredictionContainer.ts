import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';

import type {
  AddressComponent,
  PlacePrediction,
} from '../../../platform/googlePlacesBridge/contract';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { latinRegex } from '../../../ui/forms/characterPatterns';
import { timings } from '../../../ui/timings';
import { EPredictionType, googlePlaceModule } from './googlePlaceModule';
import { requestPlaces } from './requestPlaces';

export type PredictionSearch = {
  /** The codes of the countries to search in. */
  countries: readonly string[];
  startingText?: string;
  /** Answers that arrive while the sheet closes are ignored. */
  isOpen: boolean;
  onPredictionSelected: (components: readonly AddressComponent[]) => void;
};

type Found = {
  isLatin: boolean;
  predictions: readonly PlacePrediction[];
  hasNoResult: boolean;
  /** The street wasn't found, or the service didn't answer: the customer can use the text as it was typed. */
  isUnknown: boolean;
};

const nothingAsked: Found = {
  ...{ isLatin: true, predictions: [], hasNoResult: false, isUnknown: false },
};

const isAmong = (predictions: readonly PlacePrediction[], street: string) =>
  predictions.some(({ predictionText }) =>
    predictionText.toLowerCase().includes(street.toLowerCase()),
  );

export const useAddressPredictionContainer = ({
  countries,
  startingText = '',
  isOpen,
  onPredictionSelected,
}: PredictionSearch) => {
  const form = useForm({ defaultValues: { street: startingText } });
  const text = useWatch({ control: form.control, name: 'street' });
  const [found, setFound] = useState(nothingAsked);
  const hasTyped = useRef(false);
  const pickedPlace = useRef<string>(undefined);

  const search = useEffectEvent(async (query: string, isWanted: () => boolean) => {
    const isLatin = latinRegex.test(query);
    if (!query.trim() || !isLatin) {
      setFound({ ...nothingAsked, isLatin });
      return;
    }
    setFound((before) => ({ ...before, isLatin }));
    const takeAsTyped = () => {
      if (isWanted()) setFound((before) => ({ ...before, isUnknown: true }));
    };
    const timer = setTimeout(takeAsTyped, timings.time1000);
    const answer = await requestPlaces('getPlacePredictions', () =>
      googlePlaceModule.getPlacePredictions({
        query,
        countries,
        predictionTypes: [EPredictionType.STREET_ADDRESS],
      }),
    );
    clearTimeout(timer);
    if (answer === 'failed') takeAsTyped();
    if (answer === 'failed' || !isWanted()) return;
    const predictions = answer ?? [];
    setFound({
      isLatin,
      predictions,
      hasNoResult: predictions.length === 0,
      isUnknown: !isAmong(predictions, query.trim()),
    });
  });

  useEffect(() => {
    if (text !== startingText) hasTyped.current = true;
    if (!isOpen || !hasTyped.current) return undefined;
    let isWanted = true;
    const timer = setTimeout(
      () => void search(text, () => isWanted),
      // If the text is cleared, the suggestions disappear at once.
      text ? timings.time300 : 0,
    );
    return () => {
      isWanted = false;
      pickedPlace.current = undefined;
      clearTimeout(timer);
    };
  }, [text, startingText, isOpen]);

  const handlePredictionSelect = async (placeId: string) => {
    pickedPlace.current = placeId;
    const components = await requestPlaces('getPlaceDetails', () =>
      googlePlaceModule.getPlaceDetails({ placeId }),
    );
    if (pickedPlace.current !== placeId) return;
    if (components === 'failed') {
      setFound((before) => ({ ...before, isUnknown: true }));
      return;
    }
    onPredictionSelected(components ?? []);
    setFound({ ...nothingAsked, isUnknown: !components?.length });
    void logAppEvent(EventType.AddressPredictionClicked, countries.join(';'));
  };

  const { isUnknown, ...shown } = found;
  return {
    form,
    ...shown,
    typedStreet: isUnknown && found.isLatin ? text.trim() : '',
    handlePredictionSelect,
  };
};
