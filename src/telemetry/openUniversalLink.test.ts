import { answerNext, failNext, forgetNextAnswers } from '../platform/fake.web';
import { record } from '../platform/record';
import { getOrderInputCommissionIds, setCommissionIds } from './affiliate';
import { openUniversalLink } from './openUniversalLink';
import { BRAZE_LINK_PREFIX, PARTNERIZE_PREFIX } from './webHosts';

const pushCampaign = { source: 'Braze', medium: 'push', campaign: '7' };
const opened = () => record.of('openUrl.open').map(([url]) => url);
const states = () => record.of('monitoring.addAction').map(([, attributes]) => attributes);

beforeEach(() => record.clear());
afterEach(() => {
  forgetNextAnswers();
  jest.restoreAllMocks();
});

test.each([
  ['https://www.korvel.example/en-ca/men', 'korvel://www.korvel.example/en-ca/men'],
  [
    '/en-ca/men?next=https://other.example',
    'korvel://korvel.example/en-ca/men?next=https://other.example',
  ],
  ['http:/www.korvel.example/en-ca', 'korvel://www.korvel.example/en-ca'],
  ['korvel://en-ca/men', 'korvel://en-ca/men'],
])('%s opens %s', async (link, url) => {
  await openUniversalLink(link);
  expect(opened()).toEqual([url]);
  expect(states()).toMatchObject([{ linking_state: 'success' }]);
});

test.each(['mailto:someone@https.example', 'tel:123', 'otherapp://https://x.example'])(
  '%s is not opened',
  async (link) => {
    await openUniversalLink(link);
    expect(opened()).toEqual([]);
    expect(states()).toMatchObject([{ linking_state: 'warning' }]);
  },
);

test('the campaign of a notification is reported if its link contains none', async () => {
  await openUniversalLink('/en-ca/men', pushCampaign);
  await openUniversalLink('/en-ca/men?gclid=g', pushCampaign);
  expect(record.of('firebaseAnalytics.logCampaignDetails')).toEqual([
    [pushCampaign],
    [{ source: 'N/A', medium: 'N/A', campaign: 'N/A', aclid: 'g' }],
  ]);
});

test('a failure is reported without the token of a reset link', async () => {
  const link = 'https://www.korvel.example/fr-ca/compte/reinitialiser-mot-de-passe/secret';
  failNext('openUrl.open', new Error(`Can't open ${link}`));
  await openUniversalLink(link);
  expect(states()).toMatchObject([{ linking_state: 'error' }]);
  expect(JSON.stringify([states(), record.of('monitoring.log')])).not.toContain('secret');
});

const destination = 'https://www.korvel.example/en-ca/men?utm_source=partner';

test.each([
  ['the affiliate network', `${PARTNERIZE_PREFIX}/click/camref:1`],
  ['the affiliate network, as a path', '/click/camref:1'],
  ['the engagement platform', `${BRAZE_LINK_PREFIX}/ls/click?upn=1`],
])('a click link of %s is resolved first', async (_sender, link) => {
  jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValueOnce(new Response(JSON.stringify({ destination, clickref: 'c1' })));
  answerNext('quentaBridge.getRedirection', destination);
  await openUniversalLink(link);
  expect(opened()).toEqual([destination.replace('https', 'korvel')]);
  expect(record.of('firebaseAnalytics.logCampaignDetails')).toMatchObject([
    [{ source: 'partner' }],
  ]);
});

test('an affiliate click that the network does not know opens nothing', async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response('', { status: 404 }));
  await openUniversalLink('/click/camref:1');
  expect(opened()).toEqual([]);
  expect(states()).toMatchObject([{ linking_state: 'error' }]);
});

test('a click without a reference does not replace the previous affiliate', async () => {
  await setCommissionIds({ partnerize: 'c1' });
  jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValueOnce(new Response(JSON.stringify({ destination: '' })));
  await openUniversalLink('/click/camref:1');
  expect(await getOrderInputCommissionIds()).toEqual({ affiliate: 'c1' });
});
