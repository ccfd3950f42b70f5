export type Frame = {
  width: number;
  height: number;
  pixelRatio: number;
  gravity: 'center' | 'south';
};

const LARGEST = 4000;
/** The height of a product picture, divided by its width. */
const RATIO = 23 / 15;

/**
 * Parses the transformation in a picture's URL, such as "b_white,c_lpad,g_south,h_200,w_140/f_auto,dpr_2.0".
 * Later steps replace the size of earlier ones. A missing width or height is computed from `RATIO`. Format
 * and quality are ignored.
 */
export function parseTransformation(text: string): Frame {
  const frame: Frame = { width: 450, height: 690, pixelRatio: 1, gravity: 'center' };
  for (const step of text.split('/')) {
    const values = new Map(
      step.split(',').map((part): [string, string] => {
        const [name = '', ...value] = part.split('_');
        return [name, value.join('_')];
      }),
    );
    const length = (name: string) => {
      const value = Math.round(Number(values.get(name)));
      return value >= 1 && value <= LARGEST ? value : undefined;
    };
    const [width, height] = [length('w'), length('h')];
    if (width ?? height) {
      frame.width = width ?? Math.round((height ?? 0) / RATIO);
      frame.height = height ?? Math.round((width ?? 0) * RATIO);
    }
    const pixelRatio = Number(values.get('dpr'));
    if (pixelRatio >= 0.5 && pixelRatio <= 4) frame.pixelRatio = pixelRatio;
    if (values.has('g')) frame.gravity = values.get('g') === 'south' ? 'south' : 'center';
  }
  return frame;
}
