import { createRandom } from '../data/random';
import type { Random } from '../data/random';

type Rgb = [red: number, green: number, blue: number];

const toRgb = (hex: string): Rgb => {
  const value = Number.parseInt(hex.slice(1), 16);
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255];
};

function mix(from: string, to: string, share: number): string {
  const [first, second] = [toRgb(from), toRgb(to)];
  const parts = first.map((part, at) => Math.round(part + ((second[at] ?? 0) - part) * share));
  return `#${parts.map((part) => part.toString(16).padStart(2, '0')).join('')}`;
}

/** 0 for black, 1 for white. */
function brightness(hex: string): number {
  const [red, green, blue] = toRgb(hex);
  return (red * 0.299 + green * 0.587 + blue * 0.114) / 255;
}

/** The right half of an outline: a starting point, then lines (two numbers) and curves (six). */
export type Half = readonly (readonly number[])[];

export const MIDDLE = 150;

const round = (value: number) => String(Math.round(value * 10) / 10);

/** The whole outline of a symmetric shape, from its right half. */
export function symmetric(half: Half): string {
  const right = (numbers: readonly number[]) =>
    numbers.map((value, at) => round(at % 2 === 0 ? MIDDLE + value : value)).join(' ');
  const left = (numbers: readonly number[]) =>
    numbers.map((value, at) => round(at % 2 === 0 ? MIDDLE - value : value)).join(' ');
  const [start = [0, 0], ...segments] = half;
  const down = segments.map((segment) => (segment.length === 2 ? 'L' : 'C') + right(segment));
  const end = segments.at(-1)?.slice(-2) ?? start;
  const up = segments.map((segment, at) => {
    const target = (at === 0 ? start : (segments[at - 1] ?? start)).slice(-2);
    const [x1 = 0, y1 = 0, x2 = 0, y2 = 0] = segment;
    return segment.length === 2 ? `L${left(target)}` : `C${left([x2, y2, x1, y1, ...target])}`;
  });
  return `M${right(start)}${down.join('')}L${left(end)}${up.reverse().join('')}Z`;
}

export type FormOptions = {
  color?: string;
  /**
   * How the form is lit: as a round body, a flat panel or a shiny thing. "none" is for dark places, such as a
   * lining.
   */
  light?: 'round' | 'flat' | 'shine' | 'none';
  /** Markup that is drawn on this part and clipped at its edge. */
  inside?: string;
  texture?: string;
  outline?: number;
  /** Draws the path as a line of this thickness, such as a strap, a chain or a handle. */
  width?: number;
  /** Whether the form bulges. By default, it does unless `light` is "flat". */
  isBody?: boolean;
};

/** The material of a part. Each part has a number: its position in the list of surfaces, counted from 1. */
export type Surface = {
  texture?: string;
  light: 'round' | 'flat' | 'shine' | 'none';
  /** From 0 for hard things to 1 for thin cloth, which hangs in folds. */
  softness: number;
};

export type Brush = {
  color: string;
  random: Random;
  /** Mixes the colour with white (above 0) or black (below 0). */
  tone(amount: number): string;
  /** A part of the product, with light and shadow. */
  form(path: string, options?: FormOptions): string;
  /** A soft crease between two points, curved towards `bend`. */
  fold(from: Point, bend: Point, to: Point, width?: number, strength?: number): string;
  /** A sewn line; `isStitched` shows its thread. */
  seam(path: string, isStitched?: boolean): string;
  /** Copies a drawing. The copy's parts get new numbers, so that the copy is lit as a separate thing. */
  again(content: string): string;
  /** The maker's label, sewn in at the neck. */
  label(middle: number, top: number, width: number): string;
  /** The SVG definitions that the drawing refers to. */
  definitions(): string;
};

type Point = readonly [x: number, y: number];

type BrushOptions = {
  /** A prefix for SVG ids. Each brush in a picture needs its own, but all share `surfaces`. */
  prefix?: string;
  surfaces?: Surface[];
  softness?: number;
  /** The text on the label. */
  maker?: string;
};

const round3 = (value: number) => String(Math.round(value * 1000) / 1000);

/** A part's number as a colour; `pixelThread.mjs` reads it back. */
const numberColor = (number: number) => `#${(number * 256).toString(16).padStart(6, '0')}`;

/** Draws a product in layers: colours, parts, bulges and folds. `light.mjs` adds light and shadow. */
export function createBrush(
  color: string,
  seed: number,
  { prefix = '', surfaces = [], softness = 1, maker = 'KORVEL' }: BrushOptions = {},
): Brush {
  const parts: string[] = [];
  const isDark = brightness(color) < 0.3;
  const line = mix(color, '#000000', isDark ? 0.55 : 0.42);

  const tone = (amount: number) =>
    amount >= 0 ? mix(color, '#ffffff', amount) : mix(color, '#000000', -amount);

  return {
    color,
    random: createRandom(seed),
    tone,
    form: (
      path,
      { color: own = color, light = 'round', inside, texture, outline = 0.7, width, isBody } = {},
    ) => {
      const id = `${prefix}f${parts.length}`;
      const number = numberColor(surfaces.push({ texture, light, softness }));
      const show = (layer: string, paint: string) =>
        `<use class="${layer}" href="#${id}" ${paint}/>`;
      const cover = (paint: string) =>
        width
          ? `fill="none" stroke="${paint}" stroke-width="${width}" stroke-linecap="round"`
          : `fill="${paint}"`;
      parts.push(`<path class="s" id="${id}" d="${path}"/>`);
      if (inside) parts.push(`<clipPath id="c${id}"><use href="#${id}"/></clipPath>`);
      return [
        show('c', cover(own)),
        show('p', cover(number)),
        (isBody ?? light !== 'flat') ? show('v', cover(number)) : '',
        inside ? `<g clip-path="url(#c${id})">%point%${inside}</g>` : '',
        outline && !width
          ? show('o', `fill="none" stroke="${line}" stroke-opacity=".55" stroke-width="${outline}"`)
          : '',
      ].join('');
    },
    fold: ([x1, y1], [bendX, bendY], [x2, y2], width = 6, strength = 1) => {
      // Draws each crease upright and then rotates it, so that all creases can share one gradient.
      const length = Math.hypot(x2 - x1, y2 - y1) || 1;
      const angle = (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI - 90;
      const bend = ((bendX - x1) * (y2 - y1) - (bendY - y1) * (x2 - x1)) / length;
      const leaf = `M0 0Q${round(bend - width)} ${round(length * 0.5)} 0 ${round(length)}Q${round(bend + width)} ${round(length * 0.5)} 0 0Z`;
      return `<path class="h" d="${leaf}" transform="translate(${round(x1)} ${round(y1)})rotate(${round(angle)})" fill="url(#crease)" fill-opacity="${round3(Math.min(1, strength * 0.8))}"/>`;
    },
    seam: (path, isStitched = false) =>
      `<path d="${path}" fill="none" stroke="${line}" stroke-opacity=".6" stroke-width=".8"/>` +
      (isStitched
        ? `<path d="${path}" transform="translate(2.2 1.2)" fill="none" stroke="${tone(isDark ? 0.35 : -0.25)}" stroke-opacity=".75" stroke-width=".7" stroke-dasharray="2.4 1.5"/>`
        : ''),
    again: (content) => {
      const numbers = new Map<string, string>();
      return content.replace(
        /(class="[pv]" [^>]*?(?:fill|stroke)=")(#\w+)/g,
        (_, start, number) => {
          const surface = surfaces[Number.parseInt(number.slice(1), 16) / 256 - 1];
          const other =
            numbers.get(number) ?? (surface ? numberColor(surfaces.push(surface)) : number);
          numbers.set(number, other);
          return start + other;
        },
      );
    },
    label: (middle, top, width) => {
      const text = maker.toUpperCase().replace('&', '&amp;');
      const size = Math.min(2.6, (width * 1.2) / maker.length);
      return `<rect x="${middle - width / 2}" y="${top}" width="${width}" height="${width * 0.42}" rx=".4" fill="#f3f1ec"/><text x="${middle}" y="${round(top + width * 0.21 + size * 0.36)}" font-size="${round3(size)}" text-anchor="middle" letter-spacing=".2" fill="#222">${text}</text>`;
    },
    definitions: () => parts.join(''),
  };
}
