import type { LocalProduct } from '../data/types';
import { createBrush } from './brush';
import type { Surface } from './brush';
import { closeUpsOf } from './closeUps';
import type { CloseUp } from './closeUps';
import { drawings, softnessOf } from './drawings';
import { dressFigure } from './figure';
import { figureKindOf } from './figureKinds';
import { fit, frame, sheetFor } from './studio';
import type { Placed, Sketch } from './studio';
import type { Frame } from './transformation';
import { wallFor } from './walls';

/**
 * Draws a view of a product: "front", "back", "figure" (worn), "still" (in front of a wall), "detail" or
 * "texture".
 */
export function drawProduct(product: LocalProduct, view: string, size: Frame): Sketch {
  const [draw, extent] = drawings[product.shape];
  const surfaces: Surface[] = [];
  const brush = createBrush(product.color.hex, product.id, {
    surfaces,
    softness: softnessOf(product.shape),
    maker: product.brand.name,
  });
  const content = draw(brush, view === 'back');
  const sheet = sheetFor(size);
  const picture = (placed: Placed, { definitions = '', wall = '' } = {}) =>
    frame(size, sheet, placed, {
      definitions: brush.definitions() + definitions,
      surfaces,
      wall,
    });

  const kind = view === 'figure' ? figureKindOf(product.shape) : undefined;
  if (kind) {
    const { definitions, ...worn } = dressFigure(
      product.shape,
      kind,
      product.id,
      content,
      '',
      surfaces,
    );
    return picture(worn, { definitions });
  }
  const whole = fit(sheet, extent, content);
  const [left, top, right, bottom] = extent;
  const look = (closer: CloseUp) => {
    const [across, down, zoom] = closer;
    const x = left + (right - left) * across;
    return picture({ content, x, y: top + (bottom - top) * down, scale: whole.scale * zoom });
  };
  const { detail, texture } = closeUpsOf(product.shape);
  switch (view) {
    case 'detail':
      return look(detail);
    case 'texture':
      return look(texture);
    case 'still':
      return picture(fit(sheet, extent, content, 44), wallFor(product.id));
    default:
      return picture(whole);
  }
}
