import { mina, returning } from '../customers.mjs';

/** Swipes through the pictures of a product and through the strip of products below them. */
export const journey = {
  stored: returning,
  customer: mina,
  async travel({ platform, press, findAccessible, seeReported, seeNoMore, drag, pinch }) {
    const pictures = 'pdpGallerryImagesContainer';
    const strip = 'pdpProductCarouselList';
    await press('productTileImage_2');
    await findAccessible('adjustable Beige Cotton Trench Coat: 1 / 5');
    await drag(pictures, { y: -300 });
    await findAccessible('adjustable Beige Cotton Trench Coat: 2 / 5');
    await pinch(pictures, 2);
    await seeReported('pdp_image_zoomed');
    await pinch(pictures, 0.2);

    await drag(strip, { x: 300 });
    await findAccessible('adjustable Beige Cotton Trench Coat: 2 / 5');
    if (platform === 'ios') {
      await drag(strip, { x: 300, from: { x: 10, y: 700 } });
      await seeNoMore(strip);
    }
  },
};
