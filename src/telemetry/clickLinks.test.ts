/*
 * Tests how the app recognises click links of the affiliate network and the engagement platform,
 * resolves them to their destination, and reads or replaces the campaign in a link. `nextPage`
 * queues the answers of the mocked `fetch`, while `answerNext` and `failNext` set those of the
 * native bridge. Calls to the platform are checked through `record`, which is cleared before each
 * test.
 */
import { answerNext, failNext } from '../platform/fake.web';
import { record } from '../platform/record';
import { getCampaignParams, putCampainParams, sanitize } from './campaignParams';
import {
  generatePrefixedBrazeUrl,
  getBrazeDeepLink,
  getPartnerizeClickData,
  isBrazeLinkOrPath,
  isPartnerizeLinkOrPath,
} from './clickLinks';
import { BRAZE_LINK_PREFIX, PARTNERIZE_PREFIX } from './webHosts';

const affiliateHost = PARTNERIZE_PREFIX.slice('https://'.length);
const mailHost = BRAZE_LINK_PREFIX.slice('https://'.length);
const fetchPage = jest.spyOn(globalThis, 'fetch');

function nextPage(status: number, body: object = {}, url = '') {
  const page = new Response(JSON.stringify(body), { status, statusText: 'Answered' });
  // `url` is read-only and empty on a constructed `Response`, so it has to be defined on the
  // object to imitate a followed redirect.
  Object.defineProperty(page, 'url', { value: url });
  fetchPage.mockResolvedValueOnce(page);
}

beforeEach(() => {
  record.clear();
  // Also discards answers that a test queued but never fetched, which would otherwise reach the
  // next test.
  fetchPage.mockReset();
});
afterAll(() => fetchPage.mockRestore());

// A bare path counts if it has both "/click/" and "camref:". Once a link names a host, that host
// must match exactly, so a longer host that merely begins with the right name is refused, and so
// is one placed before an "@".
test.each([
  ['/click/camref:1/destination:https://a.example', true],
  [`${affiliateHost}/click/camref:1`, true],
  [`http://${affiliateHost}/click/camref:1`, true],
  ['/click/other', false],
  ['https://evil.example/click/camref:1', false],
  [`https://${affiliateHost}.evil.example/click/camref:1`, false],
  [`${affiliateHost}@evil.example/click/camref:1`, false],
])('%s is an affiliate click link: %s', (link, expected) => {
  expect(isPartnerizeLinkOrPath(link)).toBe(expected);
});

// Unlike an affiliate link, a bare path is never accepted here. A prefix inside the query doesn't
// count either, because only the text up to the first "/", "?" or "#" after the scheme is
// compared.
test.each([
  [`${BRAZE_LINK_PREFIX}/ls/click?u=1`, true],
  [`${mailHost}/ls/click`, true],
  [`http://${mailHost}`, true],
  [`https://evil.example/?next=${BRAZE_LINK_PREFIX}`, false],
  [`https://${mailHost}.evil.example/`, false],
  [`https://${mailHost}@evil.example/`, false],
  ['/en-ca/men', false],
])('%s is a click link of the engagement platform: %s', (link, expected) => {
  expect(isBrazeLinkOrPath(link)).toBe(expected);
});

test.each([
  ['/click/camref:1', `${PARTNERIZE_PREFIX}/click/type:mobile/mode:json/camref:1`],
  [
    `http://${affiliateHost}/click/camref:1`,
    `${PARTNERIZE_PREFIX}/click/type:mobile/mode:json/camref:1`,
  ],
])('asks the affiliate network about %s', async (link, address) => {
  // The destination has lost a slash, so the expected `destinationFull` also shows that it is
  // repaired. With no feature flag set, the old `utm_medium` stays.
  nextPage(200, { destination: 'http:/shop.example/men?utm_medium=old', clickref: 'c1' });
  answerNext('quentaBridge.getFeatureFlags', {});
  expect(await getPartnerizeClickData(link)).toMatchObject({
    clickref: 'c1',
    destinationFull: 'https://shop.example/men?utm_medium=old',
  });
  expect(fetchPage).toHaveBeenCalledWith(address);
});

// The same answer is used twice: with the flag, "new" replaces "old". If the flags can't be read,
// the click still resolves with its original campaign, and the failure is logged once.
test('the affiliate network can replace the campaign, but not if the feature flags cannot be read', async () => {
  const answer = { destination: 'https://shop.example/?utm_medium=old', utm_medium: 'new' };
  nextPage(200, answer);
  answerNext('quentaBridge.getFeatureFlags', { isPartnerizeUTMOverwriteEnabled: true });
  expect((await getPartnerizeClickData('/click/camref:1')).destinationFull).toBe(
    'https://shop.example/?utm_medium=new',
  );
  nextPage(200, answer);
  failNext('quentaBridge.getFeatureFlags');
  expect((await getPartnerizeClickData('/click/camref:1')).destinationFull).toBe(
    answer.destination,
  );
  expect(record.of('monitoring.log')).toHaveLength(1);
});

test('an affiliate click that the network does not know is rejected', async () => {
  nextPage(404);
  await expect(getPartnerizeClickData('/click/camref:1')).rejects.toThrow(
    `Not able to fetch Partnerize Click Data (Error 404 Answered), with url ${PARTNERIZE_PREFIX}/click/type:mobile/mode:json/camref:1 from /click/camref:1.`,
  );
  await expect(getPartnerizeClickData('https://evil.example/click/camref:1')).rejects.toThrow(
    'Not able to fetch Partnerize Click Data',
  );
  // The one request belongs to the 404 case; the foreign host was refused before any `fetch`.
  expect(fetchPage).toHaveBeenCalledTimes(1);
});

// The first click is resolved by the bridge alone. For the second, the app fetches the address and
// takes the URL at which the response ended. The monitoring view is stopped both times.
test('if the native shell cannot resolve a click in an e-mail, the app does', async () => {
  const link = `${mailHost}/ls/click`;
  answerNext('quentaBridge.getRedirection', 'https://shop.example/men');
  expect(await getBrazeDeepLink(link)).toBe('https://shop.example/men');
  failNext('quentaBridge.getRedirection');
  nextPage(200, {}, 'https://shop.example/women');
  expect(await getBrazeDeepLink(link)).toBe('https://shop.example/women');
  expect(fetchPage).toHaveBeenCalledWith(`https://${link}`);
  expect(record.of('monitoring.stopView')).toHaveLength(2);
});

// A refusal with the code `INVALID_URL` is final, so no request follows. After any other failure
// the app tries once itself, and here gets a 404. The caller sees the same error in both cases;
// the cause goes only to the log.
test.each([
  ['a link that the native shell refuses', { code: 'INVALID_URL' }, 0],
  ['a link to a page that no longer exists', new Error('No shell'), 1],
])('%s is rejected', async (_title, failure, requests) => {
  const link = `${BRAZE_LINK_PREFIX}/x`;
  failNext('quentaBridge.getRedirection', failure);
  nextPage(404);
  await expect(getBrazeDeepLink(link)).rejects.toThrow(`Error while fetching URL: ${link}`);
  expect(fetchPage).toHaveBeenCalledTimes(requests);
  expect(record.of('monitoring.log')).toMatchObject([
    ['warn', `The provided URL by Braze ${link} is not allowed for redirection`, {}],
  ]);
});

// Returning the link as its own destination would make the app resolve it over and over.
test('a click link that leads to itself is rejected', async () => {
  const link = `${BRAZE_LINK_PREFIX}/x`;
  answerNext('quentaBridge.getRedirection', link);
  await expect(getBrazeDeepLink(link)).rejects.toThrow(`Error while fetching URL: ${link}`);
});

// The host is checked before the monitoring view starts, so not even that call is recorded.
test('a link to another host is rejected without a request', async () => {
  await expect(getBrazeDeepLink('https://evil.example/x')).rejects.toThrow('Invalid Braze URL');
  expect(() => generatePrefixedBrazeUrl('korvel://men')).toThrow('Invalid Braze URL');
  expect(record.all()).toEqual([]);
});

test.each([
  ['http:/shop.example/a', 'https://shop.example/a'],
  ['https:/shop.example/a', 'https://shop.example/a'],
  ['http://shop.example/a', 'https://shop.example/a'],
  ['korvel:/men', 'https://men'],
  ['korvel://men', 'korvel://men'],
  ['https://shop.example/a', 'https://shop.example/a'],
  ['http:///a', 'http:///a'],
  ['/en-ca/men', '/en-ca/men'],
])('repairs the scheme of %s', (link, expected) => {
  expect(sanitize(link)).toBe(expected);
});

test('reads the campaign of a link, even if the link is invalid', () => {
  expect(getCampaignParams('/men?utm_source=&gclid=g1&siteID=s%201')).toEqual({
    utm_source: '',
    utm_medium: '',
    utm_content: '',
    utm_term: '',
    utm_campaign: '',
    gclid: 'g1',
    siteID: 's 1',
    clickref: '',
  });
  expect(getCampaignParams('https://').gclid).toBe('');
});

// The empty `utm_term` is skipped instead of being written as an empty parameter, and the
// unrelated `a=1` is kept.
test('writes only the campaign values that are given', () => {
  expect(
    putCampainParams('http://shop.example/?a=1&utm_medium=old', {
      utm_medium: 'new',
      utm_term: '',
    }),
  ).toBe('https://shop.example/?a=1&utm_medium=new');
});
