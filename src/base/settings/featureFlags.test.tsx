import { act, renderHook } from '@testing-library/react-native';

import { answerNext, failNext } from '../../platform/fake.web';
import { record } from '../../platform/record';
import { switches } from '../../platform/switches.web';
import { FeatureFlagsProvider, useFeatureFlag } from './featureFlags';

const operation = 'quentaBridge.getFeatureFlags';
const show = async () => {
  const shown = renderHook(useFeatureFlag, { wrapper: FeatureFlagsProvider });
  await act(async () => {});
  return shown;
};
/** Tells the app that its flags have changed. The app then loads `flags`. */
const reload = (flags: object) =>
  act(async () => {
    answerNext(operation, flags);
    switches.set({ flags: {} });
  });

beforeEach(() => record.clear());

it('uses the defaults until the native shell delivers flags', async () => {
  failNext(operation);
  const { result } = await show();
  expect(result.current.isBrazeEnabled).toBe(false);

  await reload({ isBrazeEnabled: true });

  expect(result.current.isBrazeEnabled).toBe(true);
  expect(record.of('monitoring.addFeatureFlagEvaluation')).toEqual([['isBrazeEnabled', true]]);
});

it('returns a new object only if a value has changed or a JSON flag has arrived', async () => {
  answerNext(operation, { isBrazeEnabled: true, multivariateMobileRetryOperations: '["getCart"]' });
  const { result } = await show();
  const first = result.current;

  await reload({ isBrazeEnabled: true });
  expect(result.current).toBe(first);

  await reload({ multivariateMobileRetryOperations: '["getCart"]' });
  expect(result.current.multivariateMobileRetryOperations).not.toBe(
    first.multivariateMobileRetryOperations,
  );
});

it('loads the flags again for another customer, unless the native shell rejects the customer', async () => {
  answerNext(operation, {});
  const { result } = await show();

  failNext('quentaBridge.updateIdentity');
  await act(async () => result.current.updateIdentity('1'));
  expect(record.of(operation)).toHaveLength(1);

  answerNext(operation, { isBrazeEnabled: true });
  await act(async () => result.current.updateIdentity('12', 'fr'));
  expect(record.of('quentaBridge.updateIdentity')).toEqual([
    ['1', undefined],
    ['12', 'fr'],
  ]);
  expect(result.current.isBrazeEnabled).toBe(true);
});
