import { act, renderHook, waitFor } from '@testing-library/react-native';

import { keyValueStore } from '../../platform/keyValueStore';
import { fitLogo } from './widgets/fitLogo';
import { HomeBannersProvider, useHomeBanners } from './homeBanners';
import { getLinkKind } from './widgets/useHomeWidgetBanner';

const start = () => renderHook(useHomeBanners, { wrapper: HomeBannersProvider });
const stored = async () =>
  JSON.parse((await keyValueStore.getItem('dismissedHomeBanners')) ?? '[]');

it('hides a banner once it has been dismissed, also after the next start', async () => {
  const first = start();
  // The store hasn't been read yet, but the dismissal must be saved.
  act(() => first.result.current.dismissBanner('news'));
  await waitFor(async () => expect(await stored()).toEqual(['news']));
  expect(first.result.current.hiddenBanners).toEqual(['news']);
  first.unmount();

  const second = start();
  await waitFor(() => expect(second.result.current.hiddenBanners).toEqual(['news']));
  const before = second.result.current.hiddenBanners;
  act(() => second.result.current.dismissBanner('news'));
  expect(second.result.current.hiddenBanners).toBe(before);
  act(() => second.result.current.dismissBanner('other'));
  expect(second.result.current.hiddenBanners).toEqual(['news', 'other']);
});

test.each([
  ['https://www.korvel.example/en-ca/women/designers/aldervane', 'app'],
  ['https://www.korvel.example/en-ca/women/designers/aldervane?utm_source=home', 'app'],
  ['https://www.korvel.example/en-ca/returns', 'web'],
  ['https://www.notkorvel.example/en-ca/women', 'web'],
  ['korvel://en-ca/wishlist', 'app'],
  ['KORVEL://en-ca/wishlist', 'app'],
  ['tel:+15145550100', undefined],
  ['javascript:alert(1)//en-ca/women', undefined],
  ['en-ca/women', undefined],
  [undefined, undefined],
])('the link %s opens in: %s', (link, kind) => {
  expect(getLinkKind(link)).toBe(kind);
});

test.each([
  [300, 60, 100, 20],
  [40, 10, 40, 10],
  [0, 0, 0, 0],
])('a logo of %d × %d is rendered at %d × %d', (width, height, drawnWidth, drawnHeight) => {
  expect(fitLogo({ width, height })).toEqual({ width: drawnWidth, height: drawnHeight });
});
