import { mina, returning } from '../customers.mjs';

/** Swipes through the pictures of a product, and enlarges one. */
export const journey = {
  stored: returning,
  customer: mina,
  async travel({ press, findAccessible, seeReported, drag, pinch }) {
    const pictures = 'pdpGallerryImagesContainer';
    await press('productTileImage_2');
    await findAccessible('adjustable Beige Cotton Trench Coat: 1 / 5');
    await drag(pictures, { y: -300 });
    await findAccessible('adjustable Beige Cotton Trench Coat: 2 / 5');
    await pinch(pictures, 2);
    await seeReported('pdp_image_zoomed');
  },
};
