import { parseFeatureFlags } from './parseFeatureFlags';

describe('a delivery of flags', () => {
  it.each([
    ['a text for a boolean', { isBrazeEnabled: 'true' }],
    ['a number as text', { multivariateCreateDraftOrderMaxRetries: '3' }],
    ['null', { appVersionThatIsDeprecated: null, isBrazeEnabled: null }],
    ['a text that is no JSON', { markdownSortValue: '{"field":' }],
    ['a list where a record is expected', { markdownSortValue: '["markdown"]' }],
    ['a record where a list is expected', { multivariateMobileRetryOperations: '{"0":"getCart"}' }],
    ['JSON null', { multivariatePublicSaleDates: 'null' }],
    ["a list that isn't sent as JSON text", { multivariateOrderModificationStatusCodes: ['held'] }],
    [
      "the app's name of a flag that has another name in the native shell",
      { isTwoColumnEnabled: true },
    ],
    ['an unknown name', { isTeleportEnabled: true, constructor: true }],
  ])('ignores %s', (_case, raw) => {
    expect(parseFeatureFlags(raw)).toEqual({ values: {}, evaluations: [] });
  });

  it('removes members and entries of the wrong type', () => {
    const rule = { isAllCountriesEnabled: 1, enabledCountries: ['US', null, 7], note: 'for now' };
    const { values } = parseFeatureFlags({
      multivariateMobileIsSavedPaymentsEnabled: JSON.stringify(rule),
      multivariateMobileRetryOperations: '[null,"getCart",{}]',
      markdownSortValue: '{"field":5,"direction":"ASC"}',
    });
    expect(values).toEqual({
      multivariateMobileIsSavedPaymentsEnabled: { enabledCountries: ['US'], note: 'for now' },
      multivariateMobileRetryOperations: ['getCart'],
      markdownSortValue: { direction: 'ASC' },
    });
  });

  it("returns valid flags, and reports their original values under the app's names", () => {
    const codes = '["received","approved","held"]';

    const { values, evaluations } = parseFeatureFlags({
      multivariateOrderModificationStatusCodes: codes,
      isMobile2ColumnPLPEnabled: true,
      multivariateMobileAppEmergencyMaintenanceTimeInterval: 30,
      mobileEmptyCartExperimentEnabled: '',
    });

    expect(values).toEqual({
      multivariateOrderModificationStatusCodes: ['received', 'approved', 'held'],
      isTwoColumnEnabled: true,
      multivariateMobileAppEmergencyMaintenanceTimeInterval: 30,
      mobileEmptyCartExperimentEnabled: '',
    });
    expect(evaluations).toEqual([
      { name: 'multivariateMobileAppEmergencyMaintenanceTimeInterval', value: 30 },
      { name: 'isTwoColumnEnabled', value: true },
      { name: 'multivariateOrderModificationStatusCodes', value: codes },
      { name: 'mobileEmptyCartExperimentEnabled', value: '' },
    ]);
  });
});
