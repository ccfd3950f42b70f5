/*
 * Renders drawings to JPEG in a worker thread. For each message, `photograph` draws the same SVG
 * four times with different styles, to get colours, part numbers, bodies and folds, and `light`
 * combines these layers. The WebAssembly module and the font are loaded before the listener is
 * attached.
 */
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { parentPort } from 'node:worker_threads';

import { initWasm, Resvg } from '@resvg/resvg-wasm';
import jpeg from 'jpeg-js';

import { light } from './light.mjs';

const readPackaged = (file) => readFile(createRequire(import.meta.url).resolve(file));
const face = '@expo-google-fonts/hanken-grotesk/300Light/HankenGrotesk_300Light.ttf';

await initWasm(await readPackaged('@resvg/resvg-wasm/index_bg.wasm'));
// For the words on labels and book covers.
const font = { fontBuffers: [await readPackaged(face)], defaultFontFamily: 'Hanken Grotesk Light' };

/** Reads the number of the part at each pixel from the pixel's colour. */
function numbers(pixels) {
  const parts = new Uint16Array(pixels.length / 4);
  for (let at = 0; at < parts.length; at += 1) {
    // Red is the high byte and green the low one, so red 1 and green 4 mean part 260. Pixels that
    // are at most half opaque stay 0, for no part.
    if (pixels[at * 4 + 3] > 127) parts[at] = pixels[at * 4] * 256 + pixels[at * 4 + 1];
  }
  return parts;
}

function photograph({ markup, passes, width, height, view, surfaces }) {
  const draw = (style, fitTo) => {
    const drawn = new Resvg(markup.replace('%style%', style), { font, fitTo }).render();
    const layer = { pixels: drawn.pixels, width: drawn.width };
    // The renderer's memory is outside the garbage collector, so it is freed here, after reading
    // the pixels and width.
    drawn.free();
    return layer;
  };
  const step = Math.max(1, Math.floor(view.unit / 1.3));
  const small = { mode: 'width', value: Math.ceil(width / step) };
  const bodies = draw(passes.bodies, small);
  const folds = draw(passes.folds, small).pixels;
  const data = light({
    width,
    height,
    view,
    surfaces,
    colors: draw(passes.colors).pixels,
    parts: numbers(draw(passes.parts).pixels),
    step: width / bodies.width,
    smallWidth: bodies.width,
    bodies: numbers(bodies.pixels),
    folds: Float32Array.from({ length: folds.length / 4 }, (_, at) => folds[at * 4 + 3] / 255),
  });
  return jpeg.encode({ data, width, height }, 86).data;
}

// Errors become a reply too, so the sender isn't left waiting.
parentPort.on('message', (sketch) => {
  try {
    parentPort.postMessage({ picture: photograph(sketch) });
  } catch (error) {
    parentPort.postMessage({ problem: String(error) });
  }
});
