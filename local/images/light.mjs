import { blur, distances, noise } from './relief.mjs';

/** From where the light comes, and what lies halfway between it and the eye. */
const LIGHT = [-0.42, -0.5, 0.757];
const GLANCE = [-0.224, -0.267, 0.937];

const smooth = (from, to, value) => {
  const share = Math.min(1, Math.max(0, (value - from) / (to - from)));
  return share * share * (3 - 2 * share);
};

/** How cloth hangs: long ridges that lean a little, with calm places between them. */
function drape(x, y) {
  const lean = noise(x / 80 + 3.1, y / 95) * 30;
  const strength = 0.55 + 0.45 * noise(x / 60 + 17, y / 75 + 5);
  const long = noise((x + lean) / 25, (y + lean) / 120 + 9.2) * 2.6;
  const short = noise((x - lean * 0.7) / 15 + 40, (y + x * 0.25) / 42) * 2.4;
  return strength * (4.2 * Math.exp(-long * long) + 1.5 * Math.exp(-short * short));
}

/** Where between two whole numbers a value lies. */
const part = (value) => value - Math.floor(value);

/** Stitches, threads and pores: how large they are, and their height, both in units of the drawing. */
const GRAINS = {
  knit: {
    size: 3.2,
    height: (x, y) => {
      const across = part(x / 3.2);
      const leg = Math.abs(across - 0.5) * 2;
      const row = Math.sin(part(y / 2.6 + leg * 0.55) * Math.PI);
      const yarn = Math.sin((y * 2.2 + (across < 0.5 ? x : -x) * 3.1) * 2.4) * 0.05;
      return row * Math.sqrt(1 - (leg * 2 - 1) ** 2 * 0.85) * (0.55 + yarn);
    },
  },
  rib: {
    size: 4,
    height: (x, y) => Math.abs(Math.sin((x * Math.PI) / 4)) * 1.1 + Math.sin(y * 3) * 0.05,
  },
  twill: {
    size: 1.7,
    height: (x, y) => Math.sin(((x + y) * 2 * Math.PI) / 1.7) * 0.13 + noise(x * 2, y * 0.7) * 0.06,
  },
  weave: {
    size: 1.1,
    height: (x, y) =>
      Math.sin((x * 2 * Math.PI) / 1.1) * Math.sin((y * 2 * Math.PI) / 1.1) * 0.07 +
      noise(x * 0.9, y * 5) * 0.035 +
      noise(x * 5, y * 0.9) * 0.035,
  },
  grain: {
    size: 2.2,
    height: (x, y) => {
      const pores =
        Math.abs(noise(x / 1.15, y / 1.15)) + Math.abs(noise(x / 0.6 + 9, y / 0.6)) * 0.4;
      return Math.min(0.45, pores) * 0.42;
    },
  },
};

function carve({ width, height, parts, bodies, folds, surfaces, view: { unit, left, top } }) {
  const size = width * height;
  const swell = 24 * unit;
  const bevel = 1.6 * unit;
  const bodyEdges = distances(bodies, width, swell);
  const panelEdges = distances(parts, width, bevel);
  const rounded = new Float32Array(size);
  for (let at = 0; at < size; at += 1) {
    const share = bodyEdges[at] / swell;
    rounded[at] = 15 * Math.sqrt(share * (2 - share));
  }
  const bodyRelief = blur(rounded, width, 2.6 * unit);
  const foldRelief = blur(folds, width, 2.2 * unit);
  const heights = new Float32Array(size);
  const visible = Object.fromEntries(
    Object.entries(GRAINS).map(([name, grain]) => [name, smooth(2.2, 5, grain.size * unit)]),
  );
  for (let y = 0, at = 0; y < height; y += 1) {
    const v = (y - top) / unit;
    for (let x = 0; x < width; x += 1, at += 1) {
      if (parts[at] === 0) continue;
      const u = (x - left) / unit;
      const { softness, texture } = surfaces[parts[at] - 1];
      const edge = panelEdges[at] / bevel;
      let value = bodyRelief[at] + foldRelief[at] * 2.6 + edge * (2 - edge) * 0.8;
      if (softness > 0) value += drape(u, v) * softness;
      const kind = texture ?? (softness > 0.3 ? 'weave' : undefined);
      if (kind && visible[kind] > 0) value += GRAINS[kind].height(u, v) * visible[kind];
      heights[at] = value;
    }
  }
  return heights;
}

/** Cloth has no straight line and no two equal sides. */
function bend(picture, { width, height, view: { unit, left, top } }) {
  const bent = new Uint8ClampedArray(picture.length);
  for (let y = 0, at = 0; y < height; y += 1) {
    const v = (y - top) / unit;
    for (let x = 0; x < width; x += 1, at += 3) {
      const u = (x - left) / unit;
      const fromX = Math.min(
        width - 1.001,
        Math.max(0, x + noise(u / 38 + 5, v / 46) * 2.1 * unit),
      );
      const fromY = Math.min(
        height - 1.001,
        Math.max(0, y + noise(u / 42, v / 40 + 7) * 1.9 * unit),
      );
      const [column, row] = [fromX | 0, fromY | 0];
      const across = fromX - column;
      const down = fromY - row;
      const first = (row * width + column) * 3;
      const below = first + width * 3;
      for (let channel = 0; channel < 3; channel += 1) {
        const upper =
          picture[first + channel] * (1 - across) + picture[first + 3 + channel] * across;
        const lower =
          picture[below + channel] * (1 - across) + picture[below + 3 + channel] * across;
        bent[at + channel] = upper * (1 - down) + lower * down;
      }
    }
  }
  return bent;
}

/**
 * Photographs a drawing on white: `colors` (RGBA, multiplied), the numbers of its parts and bodies, and its
 * folds. `view` tells where the drawing lies in the picture: pixels for each of its units, left and top.
 */
export function light(sketch) {
  const { width, height, colors, parts, surfaces, view } = sketch;
  const { unit } = view;
  const heights = carve(sketch);
  const around = blur(heights, width, 7 * unit);
  const picture = new Uint8ClampedArray(width * height * 3).fill(255);
  for (let y = 0, at = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1, at += 1) {
      const alpha = colors[at * 4 + 3];
      if (alpha === 0) continue;
      let shade = 1;
      let shine = 0;
      if (parts[at] !== 0) {
        const surface = surfaces[parts[at] - 1];
        const before = x > 0 ? 1 : 0;
        const after = x < width - 1 ? 1 : 0;
        const above = y > 0 ? 1 : 0;
        const below = y < height - 1 ? 1 : 0;
        const slopeX = ((heights[at + after] - heights[at - before]) * unit) / (before + after);
        const slopeY =
          ((heights[at + below * width] - heights[at - above * width]) * unit) / (above + below);
        const norm = 1 / Math.sqrt(slopeX * slopeX + slopeY * slopeY + 1);
        const lit = ((-slopeX * LIGHT[0] - slopeY * LIGHT[1] + LIGHT[2]) * norm) / LIGHT[2];
        const cavity = Math.max(0, around[at] - heights[at]);
        shade = (0.5 + 0.5 * Math.max(0, lit)) / (1 + cavity * 0.05);
        const brightness =
          colors[at * 4] * 0.299 + colors[at * 4 + 1] * 0.587 + colors[at * 4 + 2] * 0.114;
        const dark = Math.max(0, 1 - brightness / 110);
        // Black shows its form by what it reflects.
        shine = dark * Math.max(0, shade - 0.62) * 62;
        if (surface.light === 'shine') {
          const glance = (-slopeX * GLANCE[0] - slopeY * GLANCE[1] + GLANCE[2]) * norm;
          shine += Math.max(0, glance) ** 46 * 64;
        }
        shine *= alpha / 255;
      }
      const white = 255 - alpha;
      for (let channel = 0; channel < 3; channel += 1) {
        picture[at * 3 + channel] = colors[at * 4 + channel] * shade + shine + white;
      }
    }
  }
  return surfaces.some(({ softness }) => softness > 0.3) ? bend(picture, sketch) : picture;
}
