import { failing, failNext } from '../platform/fake.web';
import { keyValueStore } from '../platform/keyValueStore';
import { record } from '../platform/record';
import { switches } from '../platform/switches.web';
import {
  clearCommissionIds,
  getOrderInputCommissionIds,
  getOrderInputCommissionIdsV2,
  setCommissionIds,
} from './affiliate';
import { logCampaignDetailsFromPath } from './logCampaignDetailsFromPath';

const KEY = 'commissioningIds';
const DAY = 24 * 3_600_000;
const passDays = (days: number) => switches.set({ clockAhead: days * DAY });

beforeEach(async () => {
  passDays(0);
  record.clear();
  await keyValueStore.clear();
});

test('orders name the affiliate for 30 days', async () => {
  await setCommissionIds({ partnerize: 'click-1' });
  passDays(29.9);
  expect(await getOrderInputCommissionIdsV2()).toEqual({ affiliate: { referralToken: 'click-1' } });
  expect(await getOrderInputCommissionIds()).toEqual({ affiliate: 'click-1' });
  passDays(30.1);
  expect(await getOrderInputCommissionIdsV2()).toEqual({});
  expect(await keyValueStore.getItem(KEY)).toBe('');
});

test('a new affiliate replaces the previous one, and can be deleted', async () => {
  await setCommissionIds({ partnerize: 'click-1' });
  await setCommissionIds({ rakuten: 'site-2' });
  const rakuten = { siteId: 'site-2', timeEntered: expect.stringMatching(/^\d{4}-.*Z$/) };
  expect(await getOrderInputCommissionIdsV2()).toEqual({ adTracking: { rakuten } });
  expect(await getOrderInputCommissionIds()).toEqual({ rakuten });
  await clearCommissionIds();
  expect(await getOrderInputCommissionIds()).toEqual({});
});

test.each([
  ['clickref=click-1', { affiliate: 'click-1' }],
  ['siteID=site-2', { rakuten: { siteId: 'site-2', timeEntered: expect.any(String) } }],
])('an order after a link with %s names its affiliate', async (query, ids) => {
  await logCampaignDetailsFromPath(`/en-ca/women?${query}`);
  expect(await getOrderInputCommissionIds()).toEqual(ids);
});

test('a stored affiliate is valid until the exact time of its expiry', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2030-05-01T10:00:00.000Z'));
  const stored = { partnerize: 'click-1', expiry: '2030-05-01T10:00:00.000Z' };
  await keyValueStore.setItem(KEY, JSON.stringify(stored));
  expect(await getOrderInputCommissionIds()).toEqual({ affiliate: 'click-1' });
  now.mockReturnValue(Date.parse('2030-05-01T10:00:00.001Z'));
  expect(await getOrderInputCommissionIds()).toEqual({});
  now.mockRestore();
});

test.each(['{broken', '[]', '"text"', '{"expiry":"soon","partnerize":"click-1"}', '{"expiry":5}'])(
  'an unreadable record (%s) is deleted, and orders still work',
  async (text) => {
    await keyValueStore.setItem(KEY, text);
    expect(await getOrderInputCommissionIdsV2()).toEqual({});
    expect(await keyValueStore.getItem(KEY)).toBe('');
  },
);

test('an affiliate is kept while the store fails, and orders and links still work', async () => {
  jest.useFakeTimers();
  failNext('keyValueStore.setItem');
  await setCommissionIds({ partnerize: 'click-1' });
  failing('keyValueStore.getItem');
  await jest.advanceTimersByTimeAsync(1000);
  const order = getOrderInputCommissionIds();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await order).toEqual({});

  failing('keyValueStore.getItem', false);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await getOrderInputCommissionIds()).toEqual({ affiliate: 'click-1' });
  jest.useRealTimers();
});
