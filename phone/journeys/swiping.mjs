import { goAndPayFor, mina, returning } from '../customers.mjs';

/** Swipes through pictures, lists and a form. On an iPhone, a swipe can also close the screen. */
export const journey = {
  stored: returning,
  customer: mina,
  async travel({ platform, press, findAccessible, seeReported, seeNoMore, drag, pinch }) {
    const pictures = 'pdpGallerryImagesContainer';
    const strip = 'pdpProductCarouselList';
    await press('homeShopButton');
    await press('plpEverythingelseButton');
    await press('plpFiltersButton');
    await drag('scrollbar', { y: 100 });
    await press('filtersCancelButton');
    await press('homeHomeButton');

    await press('productTileImage_2');
    await findAccessible('adjustable Beige Cotton Trench Coat: 1 / 5');
    await drag(pictures, { y: -300 });
    await findAccessible('adjustable Beige Cotton Trench Coat: 2 / 5');
    await pinch(pictures, 2);
    await seeReported('pdp_image_zoomed');
    if (platform === 'android') return;

    await pinch(pictures, 0.2);
    await drag(strip, { x: 300 });
    await findAccessible('adjustable Beige Cotton Trench Coat: 2 / 5');
    await drag(strip, { x: 300, from: { x: 10, y: 700 } });
    await seeNoMore(strip);

    await goAndPayFor('productTileImage_2', press);
    await press('checkoutAddShippingAddressOption');
    await press('addNewAddressButton');
    const field = 'shippingCityInputBox';
    await drag(field, { y: -100 });
    // Scrolls the form back up. Only the next swipe closes it.
    await drag(field, { y: 500 });
    await drag(field, { y: 500 });
    await seeNoMore(field);
  },
};
