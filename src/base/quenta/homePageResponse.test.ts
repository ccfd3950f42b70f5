import { answerNext } from '../../platform/fake.web';
import { record } from '../../platform/record';
import { parseHomePageResponse } from './homePageResponse';
import { QuentaModule } from './quentaModule';

const outcomes = () =>
  record.of('monitoring.addAction').map(([name, attributes]) => [name, attributes]);
const logged = () => record.of('monitoring.log').map(([, message]) => message);

const brokenAnswer = 'Error while parsing HomePage Json response';
const widgets = [
  { __typename: 'HomeWidgetBanner' },
  { __typename: 'HomeWidgetBrand', brands: [{ id: 7 }] },
  { __typename: 'HomeWidgetBrand', brands: [{ id: 8 }] },
];
const answer = (homeWidgets: unknown) =>
  JSON.stringify({ data: { getHomeWidgets: { homeWidgets } } });

beforeEach(() => record.clear());

it.each([
  ['no text', undefined, undefined, 'hp_error_no_value'],
  ['the text "null"', 'null', undefined, 'hp_error_no_value'],
  ['an answer without data', '{}', undefined, 'hp_success'],
  ['widgets', answer(widgets), widgets, 'hp_success'],
])('reads %s', (_case, text, expected, outcome) => {
  expect(parseHomePageResponse(text)).toEqual(expected);
  expect(outcomes()).toEqual([['HomePage', { [outcome]: 1 }]]);
  expect(logged()).toEqual([]);
});

it("throws the server's own errors, so that the caller can recognise maintenance", () => {
  const errors = [{ errorType: 'Maintenance' }];
  let failure: unknown;
  try {
    parseHomePageResponse(JSON.stringify({ errors }));
  } catch (error) {
    failure = error;
  }
  expect(failure).toEqual(errors);
  expect(outcomes()).toEqual([
    ['HomePage', { hp_error_graphql: 1 }],
    ['HomePage', { hp_error_json: 1 }],
  ]);
  expect(logged()).toEqual(['GQL Error Home Page', brokenAnswer]);
});

it.each([
  ['no JSON', '<html>', ['hp_error_json']],
  ['data without widgets', '{"data":{}}', ['hp_success', 'hp_error_json']],
])('fails on %s', (_case, text, names) => {
  expect(() => parseHomePageResponse(text)).toThrow();
  expect(outcomes()).toEqual(names.map((name) => ['HomePage', { [name]: 1 }]));
  expect(logged()).toEqual([brokenAnswer]);
});

it('finds the top brands in the first brand widget', async () => {
  answerNext('quentaBridge.getHomePage', answer(widgets), answer([]));

  expect(await QuentaModule.getTopBrands()).toEqual([{ id: 7 }]);
  expect(await QuentaModule.getTopBrands()).toBeUndefined();
});
