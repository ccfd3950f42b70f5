import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { parentPort } from 'node:worker_threads';

import { initWasm, Resvg } from '@resvg/resvg-wasm';

import { toJpeg } from './jpeg.mjs';
import { light } from './light.mjs';

const readPackaged = (file) => readFile(createRequire(import.meta.url).resolve(file));
const face = '@expo-google-fonts/hanken-grotesk/300Light/HankenGrotesk_300Light.ttf';

await initWasm(await readPackaged('@resvg/resvg-wasm/index_bg.wasm'));
// For the words on labels and book covers.
const font = { fontBuffers: [await readPackaged(face)], defaultFontFamily: 'Hanken Grotesk Light' };

function photograph({ markup, passes, width, height, view, surfaces }) {
  const draw = (style) => {
    const drawn = new Resvg(markup.replace('%style%', style), { font }).render();
    const pixels = drawn.pixels;
    drawn.free();
    return pixels;
  };
  /** Parts are drawn in the colour of their number. */
  const numbers = (pixels) =>
    Uint16Array.from({ length: width * height }, (_, at) =>
      pixels[at * 4 + 3] > 127 ? pixels[at * 4] * 256 + pixels[at * 4 + 1] : 0,
    );
  const folds = draw(passes.folds);
  const picture = light({
    width,
    height,
    view,
    surfaces,
    colors: draw(passes.colors),
    parts: numbers(draw(passes.parts)),
    bodies: numbers(draw(passes.bodies)),
    folds: Float32Array.from({ length: width * height }, (_, at) => folds[at * 4 + 3] / 255),
  });
  return toJpeg(picture, width, height);
}

parentPort.on('message', (sketch) => {
  try {
    parentPort.postMessage({ picture: photograph(sketch) });
  } catch (error) {
    parentPort.postMessage({ problem: String(error) });
  }
});
