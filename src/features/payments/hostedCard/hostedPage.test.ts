/*
 * Tests the generated pages by using them, and the checks on host names, opened URLs and posted
 * messages by calling them directly. For the pages, frameOf reads the iframe's address back out of
 * the HTML, and runPage executes the inline script against fake host functions, recording what it
 * posts to the app and which fakes it calls.
 */
import { Script } from 'node:vm';

import { getHPCICVVPageHtml } from '../cvv/getHPCICVVPageHtml';
import { getHPCICardPageHtml } from './getHPCICardPageHtml';
import { toScriptValue } from './hostedPage';
import { isCardPageUrl, toHostUrl } from './hostedUrls';
import { parsePageMessage } from './pageMessages';

const host = 'https://cards.korvel.example';
/**
 * Undoes the attribute escaping, as a browser would, before it parses the address. Without a
 * matching iframe, URL throws and the test fails.
 */
const frameOf = (page: string) =>
  new URL((/<iframe[^>]* src="([^"]*)"/.exec(page)?.[1] ?? '').replaceAll('&amp;', '&'));

/** Runs the page's own script with fakes for HPCI's functions. */
function runPage(page: string) {
  const posted: { type: string; data?: string }[] = [];
  const calls: unknown[] = [];
  const standIn =
    (name: string) =>
    (...values: unknown[]) =>
      void calls.push([name, ...values]);
  // The fakes must exist before the script runs, because the script throws at its end if
  // receiveHPCIMsg is missing.
  const window: Record<string, unknown> = {
    ReactNativeWebView: { postMessage: (text: string) => posted.push(JSON.parse(text)) },
    receiveHPCIMsg: standIn('receive'),
    sendHPCIMsg: standIn('map'),
    sendHPCIChangeStyleMsg: standIn('style'),
  };
  window.window = window;
  // The tags that load the host's scripts have a src attribute and don't match, so the first plain
  // script tag is the inline one.
  const script = page.split('<script>')[1]?.split('</script>')[0] ?? '';
  // Functions declared in the script become properties of this object, which is how call finds
  // them by name.
  new Script(script).runInNewContext(window);
  const call = (name: string, ...values: unknown[]) =>
    (window[name] as (...given: unknown[]) => void)(...values);
  return { posted, calls, call };
}

test.each([
  [true, 'fr_CA', 'mobilev3withamex'],
  [false, 'en_CA', 'mobilev2'],
] as const)(
  'with Amex: %p, the iframe gets the language %s and the location %s',
  (isAmexSupported, language, place) => {
    const { origin, searchParams } = frameOf(getHPCICardPageHtml(host, language, isAmexSupported));
    expect([origin, searchParams.get('lang'), searchParams.get('locationName')]).toEqual([
      ...[host, language, place],
    ]);
    // This is the number of options that getHPCICardPageHtml passes. A stray ampersand in a value
    // would raise it.
    expect([...searchParams]).toHaveLength(15);
  },
);

test('the page posts the events of the iframe to the app, with named values', () => {
  const { posted, calls, call } = runPage(getHPCICardPageHtml(host, 'en_CA', true));
  call('handleLoad');
  call('hpciCCDigitsSuccessHandlerV2', 'visa', '411111', 'Y', '16');
  call('changeCardType', 'unknown', 'visa');
  expect(posted).toEqual([
    { type: 'onLoadCompleted' },
    {
      type: 'onCCDigitsSuccess',
      data: '{"hpciCCTypeValue":"visa","hpciCCBINValue":"411111","hpciCCValidValue":"Y","hpciCCLengthValue":"16"}',
    },
  ]);
  // handleLoad has already called fakes of its own, so only the last two calls belong to
  // changeCardType.
  expect(calls.slice(-2)).toEqual([
    ['style', 'na-img', 'opacity', '0'],
    ['style', 'visa-img', 'opacity', '1'],
  ]);
});

test('the page escapes the token of a saved card, and tokenizes only a valid code', () => {
  // The quote would end the attribute and the ampersand would start a second parameter if either
  // stayed as it is.
  const token = '"></iframe><script>&lang=x';
  const page = getHPCICVVPageHtml(host, token);
  expect(frameOf(page).searchParams.get('ccNumToken')).toBe(token);
  expect(frameOf(page).searchParams.get('ccFrameName')).toBe('cvvframe');

  const { posted, calls, call } = runPage(page);
  call('hpciCVVPreliminarySuccessHandlerV4', '3', 'N');
  expect(calls).toEqual([]);
  call('hpciCVVPreliminarySuccessHandlerV4', '3', 'Y');
  expect(calls).toEqual([['map']]);
  // Both codes are posted, valid or not; only the call to the host depends on the flag.
  expect(posted.map(({ type }) => type)).toEqual(Array(2).fill('onCVVPreliminarySuccess'));
});

test('a value can’t end its string or the script', () => {
  const value = '"</script>\u2028';
  // Between the outer quotes, the pattern allows no unescaped quote, no < and no U+2028. Parsing
  // must still give back the original value.
  expect(toScriptValue(value)).toMatch(/^"[^"<\u2028]*\\"[^"<\u2028]*"$/);
  expect(JSON.parse(toScriptValue(value))).toBe(value);
});

// A name with a path, a user part or no characters falls back to the default host, which the tests
// expect to equal host.
test.each([
  ['pay.example', 'https://pay.example'],
  ['pay.example/x?', host],
  ['me@pay.example', host],
  ['', host],
])('the host name %p gives the URL %s', (name, address) => {
  expect(toHostUrl(name)).toBe(address);
});

// Whole origins are compared, so a longer host name with the same beginning is refused, and so is
// plain http.
test.each([
  ['https://www.korvel.example/any', true],
  ['https://cards.korvel.example/iSynSApp', true],
  ['https://www.korvel.example.evil.example/', false],
  ['http://cards.korvel.example/', false],
  ['about:blank', false],
])('the page may open %s: %p', (address, isAllowed) => {
  expect(isCardPageUrl(address, host)).toBe(isAllowed);
});

// A final slash makes no difference, because origins are compared. A well-formed message from the
// iframe's host is still dropped.
test.each([
  [
    'https://www.korvel.example',
    '{"type":"onLoadCompleted"}',
    { type: 'onLoadCompleted', data: '' },
  ],
  ['https://www.korvel.example/', '{"type":"log","data":"a"}', { type: 'log', data: 'a' }],
  ['https://cards.korvel.example/', '{"type":"onLoadCompleted"}', undefined],
  ['https://www.korvel.example/', 'no record', undefined],
  ['https://www.korvel.example/', '', undefined],
])('if %s posts %p, the app reads %j', (url, data, message) => {
  expect(parsePageMessage({ url, data })).toEqual(message);
});
