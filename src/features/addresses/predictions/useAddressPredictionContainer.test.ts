import { act, renderHook } from '@testing-library/react-native/pure';

import { answerNext, failNext } from '../../../platform/fake.web';
import { record } from '../../../platform/record';
import { SuppressedErrorMessages } from './googlePlaceModule';
import { useAddressPredictionContainer } from './useAddressPredictionContainer';

const predictions = 'googlePlacesBridge.getPlacePredictions';
const details = 'googlePlacesBridge.getPlaceDetails';

const found = (placeId: string) => [{ placeId, predictionText: placeId, matchedRanges: [] }];
const askedFor = () => record.of(predictions).map(([query]) => query);

function openSearch() {
  const onPredictionSelected = jest.fn();
  const { result, rerender, unmount } = renderHook(useAddressPredictionContainer, {
    initialProps: {
      countries: ['ca'],
      startingText: '1 Old Road',
      isOpen: true,
      onPredictionSelected,
    },
  });
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  return {
    onPredictionSelected,
    shown: () => result.current.predictions.map(({ placeId }) => placeId),
    search: () => result.current,
    wait,
    type: (text: string) => act(async () => result.current.form.setValue('street', text)),
    async pause(text: string) {
      await this.type(text);
      await wait(300);
    },
    close: () =>
      rerender({
        countries: ['ca'],
        startingText: '1 Old Road',
        isOpen: false,
        onPredictionSelected,
      }),
    unmount,
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  record.clear();
});
afterEach(() => jest.useRealTimers());

test('streets are searched after a pause in typing, and late answers to older texts are ignored', async () => {
  const street = openSearch();
  await street.wait(1000);
  expect(askedFor()).toEqual([]);

  let answerLate = (_answer: unknown) => {};
  answerNext(predictions, new Promise((answer) => (answerLate = answer)), found('newer'), []);
  await street.type('12');
  await street.wait(299);
  await street.pause('12 M');
  await street.pause('12 Main');
  expect(askedFor()).toEqual(['12 M', '12 Main']);
  expect(street.shown()).toEqual(['newer']);
  await act(async () => answerLate(found('older')));
  expect(street.shown()).toEqual(['newer']);

  await street.pause('12 Mainz');
  expect(street.search()).toMatchObject({ hasNoResult: true, typedStreet: '12 Mainz' });
  await street.pause('12 Main 東');
  expect(street.search()).toMatchObject({ hasNoResult: false, isLatin: false, typedStreet: '' });
  expect(askedFor()).toHaveLength(3);
  await street.type('');
  await street.wait(0);
  expect(street.search()).toMatchObject({ hasNoResult: false, isLatin: true });
  street.unmount();
});

test('a chosen place fills the form, unless the search was closed meanwhile', async () => {
  const street = openSearch();
  const components = [{ longName: 'Main Street', types: ['route'] }];
  answerNext(predictions, found('main'));
  answerNext(details, components, new Promise((answer) => setTimeout(answer, 500, components)));
  await street.pause('Main');
  await act(() => street.search().handlePredictionSelect('main'));
  expect(street.onPredictionSelected).toHaveBeenCalledWith(components);

  void street.search().handlePredictionSelect('main');
  street.close();
  await street.wait(500);
  expect(street.onPredictionSelected).toHaveBeenCalledTimes(1);
  street.unmount();
});

test('a street can be used as it was typed, unless a suggestion contains it', async () => {
  const street = openSearch();
  const takes = (typedStreet: string) => expect(street.search()).toMatchObject({ typedStreet });
  answerNext(predictions, found('12 Main Street'), found('12 Main Street'), new Promise(() => {}));
  await street.pause('12 main');
  takes('');
  await street.pause('12b main');
  takes('12b main');
  // `typedStreet` follows the input at once.
  await street.type('12b main street ');
  takes('12b main street');

  await street.type('');
  await street.wait(0);
  await street.pause('88 New Road');
  takes('');
  await street.wait(1000);
  takes('88 New Road');
  street.unmount();
});

test('after a failure, the suggestions stay, and only an unusual failure is logged as an error', async () => {
  const street = openSearch();
  const reason = SuppressedErrorMessages.API_CONNECTION_ERROR;
  answerNext(predictions, found('main'));
  await street.pause('Main');
  failNext(predictions, { userInfo: { NSLocalizedFailureReason: reason } });
  await street.pause('Main S');
  failNext(predictions);
  await street.pause('Main St');
  expect(street.shown()).toEqual(['main']);
  expect(street.search().typedStreet).toBe('Main St');
  expect(record.of('monitoring.log').map(([level]) => level)).toEqual(['info', 'error']);
  expect(record.of('monitoring.stopResource').map(([, status]) => status)).toEqual([200, 400, 400]);
  street.unmount();
});
