// Height maps, with one number for each pixel. Lengths are in pixels.

/**
 * A quick estimate of each pixel's distance from the edge of its part, up to `most`. The edge of the picture
 * doesn't count.
 */
export function distances(parts, width, most) {
  const height = parts.length / width;
  const row = width + 2;
  // A border of one pixel, so that `sweep` needn't check for the edges of the picture.
  const far = new Float32Array(row * (height + 2)).fill(most);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      const at = y * width + x;
      const own = parts[at];
      const isInside =
        own !== 0 &&
        (x === 0 || parts[at - 1] === own) &&
        (x === width - 1 || parts[at + 1] === own) &&
        (y === 0 || parts[at - width] === own) &&
        (y === height - 1 || parts[at + width] === own);
      if (!isInside) far[(y + 1) * row + x + 1] = 0;
    }
  }
  const sweep = (step) => {
    const start = step > 0 ? 1 : height;
    for (let y = start; y >= 1 && y <= height; y += step) {
      const first = y * row + (step > 0 ? 1 : width);
      for (let at = first, left = width; left > 0; at += step, left -= 1) {
        const value = far[at];
        if (value === 0) continue;
        const above = at - step * row;
        const straight = Math.min(far[at - step], far[above]) + 1;
        const slanted = Math.min(far[above - 1], far[above + 1]) + 1.414;
        far[at] = Math.min(value, straight, slanted);
      }
    }
  };
  sweep(1);
  sweep(-1);
  const found = new Float32Array(parts.length);
  for (let y = 0; y < height; y += 1) {
    found.set(far.subarray((y + 1) * row + 1, (y + 1) * row + 1 + width), y * width);
  }
  return found;
}

function blurRows(source, target, width, radius) {
  const share = 1 / (2 * radius + 1);
  for (let start = 0; start < source.length; start += width) {
    const last = start + width - 1;
    let sum = source[start] * radius;
    for (let at = 0; at < radius; at += 1) sum += source[Math.min(start + at, last)];
    for (let at = start; at <= last; at += 1) {
      sum += source[Math.min(at + radius, last)];
      target[at] = sum * share;
      sum -= source[Math.max(at - radius, start)];
    }
  }
}

function turn(source, target, width) {
  const height = source.length / width;
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) target[x * height + y] = source[y * width + x];
  }
}

/** A blurred copy. Two runs look almost like the blur of a lens. */
export function blur(source, width, radius, runs = 2) {
  const whole = Math.round(radius);
  if (whole < 1) return Float32Array.from(source);
  const height = source.length / width;
  let [one, other] = [Float32Array.from(source), new Float32Array(source.length)];
  const rows = (length) => {
    for (let run = 0; run < runs; run += 1) {
      blurRows(one, other, length, whole);
      [one, other] = [other, one];
    }
  };
  rows(width);
  turn(one, other, width);
  [one, other] = [other, one];
  rows(height);
  turn(one, other, height);
  return other;
}

const TILE = 256;

/** Random heights from -1 to 1. The tile can be repeated without a visible seam. */
function createTile(seed) {
  let state = seed;
  return Float32Array.from({ length: TILE * TILE }, () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2 ** 31 - 1;
  });
}
const tile = createTile(7);

/** Smooth noise: random heights at whole coordinates, and a smooth transition between them. */
export function noise(x, y) {
  const left = Math.floor(x);
  const top = Math.floor(y);
  const across = x - left;
  const down = y - top;
  const u = across * across * (3 - 2 * across);
  const v = down * down * (3 - 2 * down);
  const row = (top & 255) * TILE;
  const next = ((top + 1) & 255) * TILE;
  const column = left & 255;
  const right = (left + 1) & 255;
  const upper = tile[row + column] + (tile[row + right] - tile[row + column]) * u;
  const lower = tile[next + column] + (tile[next + right] - tile[next + column]) * u;
  return upper + (lower - upper) * v;
}
