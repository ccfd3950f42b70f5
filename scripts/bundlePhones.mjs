// Builds the files for the native projects, and checks that the bundles contain no module of the browser or
// the local shop. Takes a folder to write to; the default is dist.
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { install, runExpo } from './start.mjs';

const folder = path.resolve(process.argv[2] ?? 'dist');
const places = {
  android: { bundle: 'assets/index.android.bundle', pictures: 'res' },
  ios: { bundle: 'main.jsbundle', pictures: '' },
};

function stop(sentence) {
  console.error(sentence);
  process.exit(1);
}

/** Reads the source map, because it names every module of a bundle. The bytecode doesn't. */
function checkModules(platform, { sources }) {
  const own = sources.filter((name) => !name.includes('node_modules'));
  const strangers = own.filter((name) => /(^|\/)local\//.test(name) || /\.web\.tsx?$/.test(name));
  if (own.length === 0) {
    stop(`${platform}: the source map names no module of the app, so nothing could be checked.`);
  }
  if (strangers.length > 0) {
    stop(
      `${platform}: the bundle holds what belongs to the browser or the local shop:\n${strangers.join('\n')}`,
    );
  }
  console.log(
    `${platform}: ${own.length} modules of the app, none of the browser's or the local shop's.`,
  );
}

/** Compiles a bundle to Hermes bytecode. Keeps the `debugId`, by which monitoring finds the source map. */
async function compile(script, map, bytecode) {
  const { hbc, sourcemap } = await buildHermesBundleAsync({
    projectRoot: process.cwd(),
    filename: script,
    code: readFileSync(script, 'utf8'),
    map,
    minify: true,
  });
  const { debugId } = JSON.parse(map);
  writeFileSync(bytecode, hbc);
  writeFileSync(`${script}.map`, JSON.stringify({ ...JSON.parse(sourcemap), debugId }));
}

await install();
// Not imported at the top, because a fresh clone has no packages before this line.
const { buildHermesBundleAsync } =
  await import('@expo/metro-config/build/serializer/exportHermes.js');

// If a build is interrupted, no bundle of an earlier one may pass for its result.
for (const part of [...Object.keys(places), 'sourcemaps']) {
  rmSync(path.join(folder, part), { recursive: true, force: true });
}

const compiled = [];
for (const [platform, { bundle, pictures }] of Object.entries(places)) {
  const project = path.join(folder, platform);
  const bytecode = path.join(project, bundle);
  const script = path.join(folder, 'sourcemaps', path.basename(bundle));
  mkdirSync(path.dirname(bytecode), { recursive: true });
  const options = {
    '--platform': platform,
    '--dev': 'false',
    '--entry-file': 'index.ts',
    '--bundle-output': script,
    '--sourcemap-output': `${script}.map`,
    '--assets-dest': path.join(project, pictures),
  };
  const code = await runExpo(['export:embed', ...Object.entries(options).flat()]);
  if (code !== 0) process.exit(code);
  const map = readFileSync(`${script}.map`, 'utf8');
  checkModules(platform, JSON.parse(map));
  // Not awaited here: the next phone's bundle is built while the compiler runs.
  compiled.push(compile(script, map, bytecode));
}
await Promise.all(compiled);
