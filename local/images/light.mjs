/*
 * Turns a flat drawing into a lit picture by giving its surfaces heights and shading them by their
 * slopes. `light` adds the slopes of two reliefs: `carve` makes the large shapes from small maps,
 * and `sew` makes the edges and textures at full size. From the sum it computes a brightness and
 * some added white for the pixel's colour. `drape` and `GRAINS` work in units of the drawing, so
 * patterns keep their scale at other picture sizes. `bend` comes last, because it moves finished
 * pixels.
 */
import { blur, distances, noise } from './relief.mjs';

/** `LIGHT` points towards the light, and `GLANCE` halfway between the light and the viewer. */
const LIGHT = [-0.42, -0.5, 0.757];
/**
 * This is `LIGHT` plus the viewer's direction (0, 0, 1), scaled to length 1, so compute it again
 * when `LIGHT` changes. Negative x and y point left and up.
 */
const GLANCE = [-0.224, -0.267, 0.937];

/**
 * The share is clamped first, so values outside the range give exactly 0 or 1. `smooth(2.2, 5,
 * 3.6)` is halfway and gives 0.5.
 */
const smooth = (from, to, value) => {
  const share = Math.min(1, Math.max(0, (value - from) / (to - from)));
  return share * share * (3 - 2 * share);
};

/** The heights of hanging cloth: long ridges that lean a little, with calm areas between them. */
function drape(x, y) {
  const lean = noise(x / 80 + 3.1, y / 95) * 30;
  const strength = 0.55 + 0.45 * noise(x / 60 + 17, y / 75 + 5);
  // `Math.exp(-long * long)` peaks at 1 where the noise crosses zero, so the ridges follow those
  // lines. Dividing x by 25 but y by 120 stretches them downwards.
  const long = noise((x + lean) / 25, (y + lean) / 120 + 9.2) * 2.6;
  const short = noise((x - lean * 0.7) / 15 + 40, (y + x * 0.25) / 42) * 2.4;
  return strength * (4.2 * Math.exp(-long * long) + 1.5 * Math.exp(-short * short));
}

/** The fractional part of a number. */
const part = (value) => value - Math.floor(value);

/** The heights of stitches, threads and pores. All lengths are in units of the drawing. */
const GRAINS = {
  knit: {
    size: 3.2,
    height: (x, y) => {
      const across = part(x / 3.2);
      const leg = Math.abs(across - 0.5) * 2;
      // `leg` is 0 in the middle of a stitch and 1 at its sides. It shifts the phase of the row,
      // which slants the two halves into a V.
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

/**
 * The slopes of everything larger than a thread, such as bulging bodies and folds. They change slowly, so
 * they are computed from a small version of the picture.
 */
function carve({ bodies, folds, softness, width, unit, left, top }) {
  const swell = 24 * unit;
  const edges = distances(bodies, width, swell);
  // The profile of a quarter circle: steep at the edge, and level once the distance reaches
  // `swell`. Halfway there, the height is 15 * sqrt(0.75), or about 13.
  const rounded = edges.map((edge) => {
    const share = edge / swell;
    return 15 * Math.sqrt(share * (2 - share));
  });
  const heights = blur(rounded, width, 2.6 * unit);
  const ridges = blur(folds, width, 2.2 * unit);
  for (let at = 0; at < heights.length; at += 1) {
    if (bodies[at] === 0) continue;
    const hanging = softness[bodies[at]];
    const x = ((at % width) - left) / unit;
    const y = (Math.floor(at / width) - top) / unit;
    heights[at] += ridges[at] * 2.6 + (hanging > 0 ? drape(x, y) * hanging : 0);
  }
  const around = blur(heights, width, 7 * unit);
  const last = heights.length - width;
  // The last quotient is the distance in pixels, whether the offsets are 1 or a whole row: 2
  // between two neighbours, and 1 at the picture's edge, where one offset is 0. Multiplying by
  // `unit` gives the same slope at other picture sizes.
  const slope = (at, before, after) =>
    ((heights[at + after] - heights[at - before]) * unit) / ((before + after) / (after || before));
  return {
    across: heights.map((_, at) => slope(at, at % width ? 1 : 0, (at + 1) % width ? 1 : 0)),
    down: heights.map((_, at) => slope(at, at < width ? 0 : width, at < last ? width : 0)),
    hollow: heights.map((height, at) => Math.max(0, around[at] - height)),
  };
}

/** Distorts the picture a little, because cloth has no straight lines and no two equal sides. */
function bend(picture, { width, height, view: { unit, left, top } }) {
  const bent = new Uint8ClampedArray(picture.length);
  for (let y = 0, at = 0; y < height; y += 1) {
    const v = (y - top) / unit;
    for (let x = 0; x < width; x += 1, at += 4) {
      const u = (x - left) / unit;
      // Staying below `width - 1` leaves a neighbour on the right for the interpolation. `fromY`
      // does the same for the row below.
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
      const first = (row * width + column) * 4;
      const below = first + width * 4;
      for (let channel = 0; channel < 3; channel += 1) {
        const upper =
          picture[first + channel] * (1 - across) + picture[first + 4 + channel] * across;
        const lower =
          picture[below + channel] * (1 - across) + picture[below + 4 + channel] * across;
        bent[at + channel] = upper * (1 - down) + lower * down;
      }
    }
  }
  return bent;
}

/** The heights of panels, stitches and threads. */
function sew({ width, height, parts, surfaces, view: { unit, left, top } }) {
  const bevel = 1.6 * unit;
  const heights = distances(parts, width, bevel);
  // A texture fades out when its repeat covers too few pixels: it is gone at 2.2 pixels and
  // complete at 5. With 1.3 pixels for each unit, a knit stitch covers 4.16 pixels and gets a
  // share of about 0.78, while a weave covers 1.43 and gets 0.
  const visible = Object.fromEntries(
    Object.entries(GRAINS).map(([name, { size }]) => [name, smooth(2.2, 5, size * unit)]),
  );
  const grains = surfaces.map(({ texture, softness }) => {
    const name = texture ?? (softness > 0.3 ? 'weave' : undefined);
    return name && visible[name] > 0 ? { ...GRAINS[name], share: visible[name] } : undefined;
  });
  for (let y = 0, at = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1, at += 1) {
      if (parts[at] === 0) continue;
      const edge = heights[at] / bevel;
      // The distances stop at `bevel`, so a panel rises to a plateau of 0.8. In the middle of the
      // bevel, the height is 0.5 * 1.5 * 0.8 = 0.6.
      heights[at] = edge * (2 - edge) * 0.8;
      const grain = grains[parts[at] - 1];
      if (grain) heights[at] += grain.height((x - left) / unit, (y - top) / unit) * grain.share;
    }
  }
  return heights;
}

/**
 * Makes a photograph of a drawing, on white. `colors` (premultiplied RGBA) and `parts` (numbers) have the
 * full size. `bodies` and `folds` are `step` times smaller. `view` has the pixels for each unit of the
 * drawing, and the position of the drawing's upper left corner.
 */
export function light(sketch) {
  const { width, height, colors, parts, surfaces, view, step, smallWidth } = sketch;
  const { unit } = view;
  const { across, down, hollow } = carve({
    bodies: sketch.bodies,
    folds: sketch.folds,
    softness: [0, ...surfaces.map(({ softness }) => softness)],
    width: smallWidth,
    unit: unit / step,
    left: view.left / step,
    top: view.top / step,
  });
  const smallHeight = across.length / smallWidth;
  const heights = sew(sketch);
  const picture = new Uint8ClampedArray(width * height * 4).fill(255);
  for (let y = 0, at = 0; y < height; y += 1) {
    // Matches the centres of large and small pixels. With a step of 2, row 3 lies at 1.25 in the
    // small maps, so it takes three quarters from row 1 and one quarter from row 2.
    const smallY = Math.min(smallHeight - 1.001, Math.max(0, (y + 0.5) / step - 0.5));
    const row = Math.floor(smallY);
    const v = smallY - row;
    const above = y > 0 ? width : 0;
    const below = y < height - 1 ? width : 0;
    for (let x = 0; x < width; x += 1, at += 1) {
      const alpha = colors[at * 4 + 3];
      if (alpha === 0) continue;
      const red = colors[at * 4];
      const green = colors[at * 4 + 1];
      const blue = colors[at * 4 + 2];
      let shade = 1;
      // The colours are premultiplied, so adding the missing alpha puts them on white. Painted
      // pixels that belong to no part keep this unshaded result.
      let shine = 255 - alpha;
      if (parts[at] !== 0) {
        const smallX = Math.min(smallWidth - 1.001, Math.max(0, (x + 0.5) / step - 0.5));
        const column = Math.floor(smallX);
        const u = smallX - column;
        const first = row * smallWidth + column;
        const second = first + smallWidth;
        const weightA = (1 - u) * (1 - v);
        const weightB = u * (1 - v);
        const weightC = (1 - u) * v;
        const weightD = u * v;
        const before = x > 0 ? 1 : 0;
        const after = x < width - 1 ? 1 : 0;
        const slopeX =
          across[first] * weightA +
          across[first + 1] * weightB +
          across[second] * weightC +
          across[second + 1] * weightD +
          ((heights[at + after] - heights[at - before]) * unit) / (before + after);
        const slopeY =
          down[first] * weightA +
          down[first + 1] * weightB +
          down[second] * weightC +
          down[second + 1] * weightD +
          ((heights[at + below] - heights[at - above]) * unit) / ((above + below) / width);
        const cavity =
          hollow[first] * weightA +
          hollow[first + 1] * weightB +
          hollow[second] * weightC +
          hollow[second + 1] * weightD;
        const norm = 1 / Math.sqrt(slopeX * slopeX + slopeY * slopeY + 1);
        // Dividing by `LIGHT[2]` gives exactly 1 for a flat surface, which therefore keeps its
        // colour outside hollows. A surface turned away from the light still gets half, before the
        // cavity darkens it.
        const lit = ((-slopeX * LIGHT[0] - slopeY * LIGHT[1] + LIGHT[2]) * norm) / LIGHT[2];
        shade = (0.5 + 0.5 * Math.max(0, lit)) / (1 + cavity * 0.07);
        // Shadows are invisible on black things, so reflections show their form.
        const dark = Math.max(0, 1 - (red * 0.299 + green * 0.587 + blue * 0.114) / 110);
        let reflected = dark * Math.max(0, shade - 0.62) * 62;
        if (surfaces[parts[at] - 1].light === 'shine') {
          const glance = (-slopeX * GLANCE[0] - slopeY * GLANCE[1] + GLANCE[2]) * norm;
          // The high power keeps the highlight small: 64 at its peak, but about 3 on a flat
          // surface. Below 0.85 it would add less than 0.04, so it is skipped.
          if (glance > 0.85) reflected += glance ** 46 * 64;
        }
        shine += (reflected * alpha) / 255;
      }
      picture[at * 4] = red * shade + shine;
      picture[at * 4 + 1] = green * shade + shine;
      picture[at * 4 + 2] = blue * shade + shine;
    }
  }
  return surfaces.some(({ softness }) => softness > 0.3) ? bend(picture, sketch) : picture;
}
