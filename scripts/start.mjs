// Needs nothing but Node.js: installs the packages, builds the app, and serves it with the local shop on one
// port.
import { spawn } from 'node:child_process';
import {
  existsSync,
  readdirSync,
  readFileSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { createRequire } from 'node:module';
import { createServer } from 'node:net';
import path from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

const root = path.join(path.dirname(fileURLToPath(import.meta.url)), '..');
export const buildFolder = path.resolve(
  root,
  process.env.KORVEL_BUILD_FOLDER ?? path.join('dist', 'web'),
);
const buildStamp = path.join(buildFolder, '.built');
const sources = [
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package.json',
  'package-lock.json',
  'public',
  'src',
];
const live = process.argv.includes('--live');
const port = Number(process.env.PORT ?? 4000);

function stop(sentence) {
  console.error(`\n${sentence}\n`);
  process.exit(1);
}

/** The oldest release of each Node.js version that React Native and Metro support. From 25 on, all work. */
const nodeVersions = ['20.19.4', '22.13.0', '24.3.0'];

function checkNode() {
  const { node } = process.versions;
  const isAtLeast = (version) => node.localeCompare(version, 'en', { numeric: true }) >= 0;
  const ofSameLine = nodeVersions.find((version) => parseInt(version) === parseInt(node));
  if (isAtLeast(ofSameLine ?? '25')) return;
  stop(`KORVEL needs Node.js ${nodeVersions.join(', ')} or newer; this is ${node}.`);
}

function checkPort() {
  if (!Number.isInteger(port) || port < 1 || port > 65535) {
    stop(`PORT is "${process.env.PORT}", which is not a port number.`);
  }
  return new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', (error) =>
      stop(
        error.code === 'EADDRINUSE'
          ? `Port ${port} is taken by another program. Stop it, or choose another: PORT=${port + 1} npm start`
          : `Port ${port} can't be opened: ${error.message}`,
      ),
    );
    probe.listen(port, () => probe.close(resolve));
  });
}

/** Requests to this machine must not go through a proxy. */
const noProxy = [process.env.NO_PROXY ?? process.env.no_proxy, 'localhost', '127.0.0.1']
  .filter(Boolean)
  .join();

/** The programs that `run` has started. */
const running = new Set();
/** Set once the developer or the system has asked for the end. */
let exitCode;

function end(signal, number) {
  exitCode = 128 + number;
  // Only SIGKILL ends `npm ci` at once. After other signals it goes on for minutes, and then deletes what the
  // next start has installed. Playwright needs the signal itself: it stops its web server only after SIGINT.
  running.forEach((child) => child.kill(child.spawnfile === 'npm' ? 'SIGKILL' : signal));
}

/**
 * Starts a program, and returns its exit code. If the end is asked for meanwhile, this process exits after the
 * program: Expo's CLI then returns 0, as if its build were done.
 */
export function run(command, args, environment = {}) {
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd: root,
      stdio: 'inherit',
      // On Windows, npm and npx need a shell. Node.js must not use one: its path may contain spaces.
      shell: process.platform === 'win32' && command !== process.execPath,
      env: {
        ...process.env,
        EXPO_OFFLINE: '1',
        EXPO_NO_TELEMETRY: '1',
        NO_PROXY: noProxy,
        no_proxy: noProxy,
        ...environment,
      },
    });
    if (running.size === 0) process.on('SIGINT', end).on('SIGTERM', end);
    running.add(child);
    const finish = (code) => {
      running.delete(child);
      if (running.size === 0) {
        process.off('SIGINT', end).off('SIGTERM', end);
        if (exitCode) process.exit(exitCode);
      }
      if (!exitCode) resolve(code);
    };
    child.on('error', () => finish(1));
    child.on('exit', (code) => finish(code ?? 1));
  });
}

const expo = path.join(root, 'node_modules', 'expo', 'bin', 'cli');
export const runExpo = (args, environment) => run(process.execPath, [expo, ...args], environment);

function newest(place) {
  const entry = statSync(place, { throwIfNoEntry: false });
  if (!entry) return 0;
  if (!entry.isDirectory()) return entry.mtimeMs;
  // The folder's own time shows whether a file was deleted.
  return Math.max(
    entry.mtimeMs,
    ...readdirSync(place).map((name) => newest(path.join(place, name))),
  );
}

export async function install() {
  const installed = newest(path.join(root, 'node_modules', '.package-lock.json'));
  if (installed && installed >= newest(path.join(root, 'package-lock.json'))) return;
  console.log('Installing what the app needs …');
  if ((await run('npm', ['ci', '--no-audit', '--no-fund'])) !== 0) {
    stop('The installation failed; the lines above say why. Is the npm registry within reach?');
  }
}

async function requireSource(file) {
  await import('tsx/cjs');
  return createRequire(import.meta.url)(file);
}

export async function buildForBrowser() {
  const { settingsOfBuild } = await requireSource('../src/base/settings/settingsOfBuild.ts');
  const settings = JSON.stringify(settingsOfBuild('web', process.env).values);
  const changed = Math.max(...sources.map((source) => newest(path.join(root, source))));
  const isCurrent = newest(buildStamp) >= changed && readFileSync(buildStamp, 'utf8') === settings;
  if (isCurrent) return;
  console.log('Building the app for the browser …');
  const started = new Date();
  const args = ['export', '-p', 'web', '--output-dir', path.relative(root, buildFolder)];
  const code = await runExpo(args);
  // If only Expo's CLI is ended, it returns 0 without having written this file.
  const isBuilt = code === 0 && existsSync(path.join(buildFolder, 'metadata.json'));
  if (!isBuilt) stop('The build failed; the lines above say why.');
  writeFileSync(buildStamp, settings);
  // If a file was saved during the build, the next start must build again.
  utimesSync(buildStamp, started, started);
}

export async function serve(options) {
  const { createLocalShop } = await requireSource('../local/server.ts');
  return createLocalShop({ distFolder: buildFolder, ...options });
}

/** Expo's server opens its port some seconds after its start. */
async function announceLiveApp() {
  const url = `http://localhost:${port}`;
  while (!(await fetch(url).catch(() => null))) await setTimeout(100);
  console.log(`\nKORVEL is open at ${url} and reloads while you edit. Ctrl-C ends it.\n`);
}

async function main() {
  checkNode();
  await checkPort();
  await install();
  if (live) {
    console.log('Starting the app …');
    void announceLiveApp();
    // With lazy bundles, Metro would run an edited module once for each bundle, and React contexts would lose
    // their providers.
    const environment = {
      KORVEL_LIVE: '1',
      EXPO_NO_METRO_LAZY: '1',
      // Otherwise, Expo downloads a debugger of 115 MB, and goes on after Ctrl-C.
      EXPO_UNSTABLE_HEADLESS: '1',
    };
    process.exit(await runExpo(['start', '--port', String(port)], environment));
  }
  await buildForBrowser();
  await serve({ port });
  console.log(`\nKORVEL is open at http://localhost:${port}   (Ctrl-C ends it)\n`);
}

if (process.argv[1] && path.resolve(process.argv[1]) === fileURLToPath(import.meta.url))
  await main();
