import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { FeatureFlagsProvider } from '../../base/settings/featureFlags';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { persistStoredKey } from '../../base/storage/storedState';
import { answerNext } from '../../platform/fake.web';
import { record } from '../../platform/record';
import { CountryProvider } from '../../state/country';
import { CloudinaryImage } from './CloudinaryImage';
import { ECloudinaryCDN } from './imageUrl';
import { EImageVariant } from './imageVariants';

const template = `https://${ECloudinaryCDN.default}/__IMAGE_PARAMS__/1.jpg`;

beforeEach(() => persistStoredKey(ELocalStorageKey.COUNTRY, 'ca'));

const showPicture = (onError = () => {}) => {
  render(
    <FeatureFlagsProvider>
      <CountryProvider>
        <CloudinaryImage
          testID="picture"
          imgSrc={template}
          variant={EImageVariant.SMALL_PRODUCT_CARD}
          onError={onError}
        />
      </CountryProvider>
    </FeatureFlagsProvider>,
  );
  return screen.findByTestId('picture');
};

test('monitoring gets the URL of an image and its error', async () => {
  const onError = jest.fn();
  const picture = await showPicture(onError);
  fireEvent(picture, 'loadStart');
  fireEvent(picture, 'error', { nativeEvent: { error: 'gone' } });

  const tracking = { tracking: 'js', 'image-tracking': true };
  expect(record.of('monitoring.startResource')).toContainEqual([
    template,
    'GET',
    expect.stringContaining('/b_white,c_lpad,g_south,h_95,w_72/f_auto,dpr_'),
    tracking,
  ]);
  expect(record.of('monitoring.stopResource')).toContainEqual([
    template,
    476,
    -1,
    { ...tracking, error: { message: 'gone', type: 'ImageLoadError' } },
    'image',
  ]);
  expect(onError).toHaveBeenCalledTimes(1);
});

test('an image that disappears while loading ends its monitoring resource once', async () => {
  record.clear();
  const picture = await showPicture();
  fireEvent(picture, 'loadStart');
  screen.unmount();
  const closed = record.of('monitoring.stopResource').map(([key, status]) => [key, status]);
  expect(closed).toEqual([[template, 0]]);
});

test('a phone in China loads images from the Chinese host', async () => {
  answerNext('quentaBridge.getBrowsingCountryCode', 'CN');
  answerNext('quentaBridge.getFeatureFlags', { isMobileCloudinaryChineseCdnEnabled: true });
  const picture = await showPicture();
  const uri = expect.stringContaining(`https://${ECloudinaryCDN.china}/`);
  await waitFor(() => expect(picture.props.source).toMatchObject([{ uri }]));
});
