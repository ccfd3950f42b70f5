import { DEPARTMENTS } from '../data/types';
import type { LocalShop } from '../data/types';
import { drawEditorial } from './editorial';
import { drawGuide } from './guide';
import { drawProduct } from './drawProduct';
import type { Sketch } from './studio';
import { parseTransformation } from './transformation';

const LOGO =
  '<svg xmlns="http://www.w3.org/2000/svg" width="300" height="60" viewBox="0 0 300 60"><path d="M8 10V50M34 10L10 30L34 50M72 10a20 20 0 1 0 .1 0ZM112 50V10H126a11 11 0 0 1 0 23H112M126 33L140 50M156 10L172 50L188 10M230 10H206V50H230M206 30H226M250 10V50H274" fill="none" stroke="#111" stroke-width="6"/></svg>';

/**
 * Draws the picture with this path below "/images/":
 * - `<transformation>/products/<id>/<view>.jpg`
 * - `<transformation>/editorial/<department>/<number>.jpg`, wide pictures for banners
 * - `guides/<id>.svg` and `logo.svg`
 *
 * Guides and the logo are returned as SVG text. The others are returned as a sketch, from which `toPixels`
 * makes a JPEG. Any other path returns undefined.
 */
export function drawPicture(shop: LocalShop, address: string): string | Sketch | undefined {
  if (address === 'logo.svg') return LOGO;
  const guide = /^guides\/(\d+)\.\w+$/.exec(address);
  if (guide) {
    const product = shop.productById.get(Number(guide[1]));
    return product && drawGuide(product);
  }
  const match = /^(?:(.+)\/)?(products|editorial)\/([\w-]+)\/(\w+)\.\w+$/.exec(address);
  if (!match) return undefined;
  const [, transformation = '', room, name, title = ''] = match;
  const size = parseTransformation(transformation);
  if (room === 'products') {
    const product = shop.productById.get(Number(name));
    return product && drawProduct(product, title, size);
  }
  const department = DEPARTMENTS.find((one) => one === name);
  return department && drawEditorial(shop, department, Number(title) || 0, size);
}
