import { createHash } from 'node:crypto';
import { mkdir, readFile, readdir, rename, writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import { Worker } from 'node:worker_threads';

import { PASSES } from './passes';
import type { Sketch } from './studio';

const FOLDER = path.join(__dirname, '..', '..', '.cache', 'pictures');
const MOST_KEPT = 1000;
const THREADS = Math.min(3, Math.max(1, availableParallelism() - 1));

type Answer = { picture: Uint8Array } | { problem: string };
type Thread = { worker: Worker; waiting: ((answer: Answer) => void)[] };

const threads: Thread[] = [];
const kept = new Map<string, Promise<Uint8Array>>();

/** A thread of its own, so that no other answer of the shop waits for a picture. */
function startThread(): Thread {
  const worker = new Worker(path.join(__dirname, 'pixelThread.mjs'));
  const thread: Thread = { worker, waiting: [] };
  // Pictures come in the order of the sketches.
  worker.on('message', (answer: Answer) => thread.waiting.shift()?.(answer));
  worker.unref();
  threads.push(thread);
  return thread;
}

async function photograph(sketch: Sketch): Promise<Uint8Array> {
  const [idlest] = threads.toSorted((one, other) => one.waiting.length - other.waiting.length);
  const isFree = idlest && (idlest.waiting.length === 0 || threads.length === THREADS);
  const { worker, waiting } = isFree ? idlest : startThread();
  worker.postMessage({ ...sketch, passes: PASSES });
  const answer = await new Promise<Answer>((resolve) => waiting.push(resolve));
  if ('problem' in answer) throw new Error(`A picture failed: ${answer.problem}`);
  return answer.picture;
}

/** What draws the pictures: with another program they are others. */
const program = readdir(__dirname).then(async (files) => {
  const hash = createHash('sha256');
  for (const file of files.filter((name) => name.endsWith('.mjs')).sort()) {
    hash.update(await readFile(path.join(__dirname, file)));
  }
  return hash.digest('hex');
});

/** Pictures outlast the shop, so that the next one opens with them. */
async function findOrPhotograph(sketch: Sketch): Promise<Uint8Array> {
  const name = createHash('sha256')
    .update(await program)
    .update(JSON.stringify(sketch))
    .update(JSON.stringify(PASSES))
    .digest('hex');
  const file = path.join(FOLDER, name.slice(0, 2), `${name.slice(2, 32)}.jpg`);
  const known = await readFile(file).catch(() => undefined);
  if (known) return known;
  const picture = await photograph(sketch);
  await mkdir(path.dirname(file), { recursive: true });
  // Another shop may write the same one.
  const draft = `${file}.${process.pid}`;
  await writeFile(draft, picture);
  await rename(draft, file);
  return picture;
}

/** A drawing as a JPEG, like those of a real image server. */
export function toPixels(sketch: Sketch): Promise<Uint8Array> {
  const { markup } = sketch;
  const known = kept.get(markup);
  if (known) return known;
  const picture = findOrPhotograph(sketch);
  if (kept.size === MOST_KEPT) kept.clear();
  kept.set(markup, picture);
  picture.catch(() => kept.delete(markup));
  return picture;
}
