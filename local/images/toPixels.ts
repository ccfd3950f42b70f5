import { createHash } from 'node:crypto';
import { mkdir, readFile, readdir, rename, writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import { Worker } from 'node:worker_threads';

import { PASSES } from './passes';
import type { Sketch } from './studio';

const FOLDER = path.join(__dirname, '..', '..', '.cache', 'pictures');
const MOST_KEPT = 1000;
const THREADS = Math.min(4, Math.max(1, availableParallelism() - 1));

type Answer = { picture: Uint8Array } | { problem: string };
type Order = { sketch: Sketch; settle: (answer: Answer) => void };

let threads = 0;
const free: Worker[] = [];
const orders: Order[] = [];
const kept = new Map<string, Promise<Uint8Array>>();

/** Worker threads render the pictures, so that the shop's other answers don't wait for them. */
function startThread() {
  threads += 1;
  const thread = new Worker(path.join(__dirname, 'pixelThread.mjs'));
  thread.unref();
  free.push(thread);
}

/** Renders the smallest pictures first, because lists need many of them. */
function takeOrders() {
  if (orders.length > 0 && free.length === 0 && threads < THREADS) startThread();
  const thread = orders.length > 0 ? free.pop() : undefined;
  if (!thread) return;
  const areaOf = ({ sketch }: Order) => sketch.width * sketch.height;
  orders.sort((one, other) => areaOf(other) - areaOf(one));
  const order = orders.pop();
  thread.once('message', (answer: Answer) => {
    free.push(thread);
    order?.settle(answer);
    takeOrders();
  });
  thread.postMessage({ ...order?.sketch, passes: PASSES });
  takeOrders();
}

async function photograph(sketch: Sketch): Promise<Uint8Array> {
  const answer = await new Promise<Answer>((settle) => {
    orders.push({ sketch, settle });
    takeOrders();
  });
  if ('problem' in answer) throw new Error(`A picture failed: ${answer.problem}`);
  return answer.picture;
}

/** A hash of the code that renders pictures. When this code changes, stored pictures aren't used any more. */
const program = readdir(__dirname).then(async (files) => {
  const hash = createHash('sha256');
  for (const file of files.filter((name) => name.endsWith('.mjs')).sort()) {
    hash.update(await readFile(path.join(__dirname, file)));
  }
  return hash.digest('hex');
});

/** Pictures are stored on disk, so that a restarted local shop needn't render them again. */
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
  // Written to a temporary file first, because another shop may be writing the same picture.
  const draft = `${file}.${process.pid}`;
  await writeFile(draft, picture);
  await rename(draft, file);
  return picture;
}

/** Renders a drawing as a JPEG, as a real image server would send it. */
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
