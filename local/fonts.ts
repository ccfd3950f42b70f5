import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';

const packageFolder = (name: string) =>
  path.dirname(createRequire(__filename).resolve(`${name}/package.json`));

const faces = {
  'KORVELSans-Light': { weight: 300, file: '300Light/HankenGrotesk_300Light.ttf' },
  'KORVELSans-Medium': { weight: 500, file: '500Medium/HankenGrotesk_500Medium.ttf' },
};

// Phones have fonts for these languages; a computer that runs the browser may have none.
const eastAsianPackages: Partial<Record<string, string>> = {
  ja: '@fontsource-variable/noto-sans-jp',
  ko: '@fontsource-variable/noto-sans-kr',
  zh: '@fontsource-variable/noto-sans-sc',
};

const FIRST_EAST_ASIAN_LETTER = 0x2e80;

/** The East Asian character ranges of an `@font-face` rule. The app's own fonts have the other characters. */
const eastAsianRanges = (rule: string) =>
  (/unicode-range: ([^;]+);/.exec(rule)?.[1] ?? '')
    .split(',')
    .filter((range) => parseInt(range.trim().slice(2), 16) >= FIRST_EAST_ASIAN_LETTER);

/** Adds the characters of one language to the app's own two fonts. */
const eastAsianStyleSheet = (packageName: string) => {
  const folder = packageFolder(packageName);
  const rules = readFileSync(path.join(folder, 'index.css'), 'utf8').match(/@font-face {[^}]+}/g);
  return Object.entries(faces)
    .flatMap(([family, { weight }]) =>
      (rules ?? []).flatMap((rule) => {
        const ranges = eastAsianRanges(rule);
        return ranges.length === 0
          ? []
          : rule
              .replace(/font-family: '[^']+'/, `font-family: '${family}'`)
              .replace(/font-weight: 100 900/, `font-weight: ${weight}`)
              .replace(/unicode-range: [^;]+/, `unicode-range: ${ranges.join(',')}`);
      }),
    )
    .join('\n');
};

/** A font or style sheet below "/fonts/". Only browsers request these. */
export const readFont = (name: string): { type: string; body: string | Buffer } | undefined => {
  const [stem = '', extension] = name.split('.');
  const packageName = eastAsianPackages[stem];
  if (extension === 'css' && packageName) {
    return { type: 'text/css; charset=utf-8', body: eastAsianStyleSheet(packageName) };
  }
  const face = Object.entries(faces).find(([family]) => family === stem)?.[1];
  if (extension === 'ttf' && face) {
    const folder = packageFolder('@expo-google-fonts/hanken-grotesk');
    return { type: 'font/ttf', body: readFileSync(path.join(folder, face.file)) };
  }
  const slice = /^files\/((noto-sans-(?:jp|kr|sc))-[\w-]+\.woff2)$/.exec(name);
  if (slice?.[1] && slice[2]) {
    const folder = packageFolder(`@fontsource-variable/${slice[2]}`);
    return { type: 'font/woff2', body: readFileSync(path.join(folder, 'files', slice[1])) };
  }
  return undefined;
};
