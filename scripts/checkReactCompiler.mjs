// Lists the components and hooks that the React Compiler skips without a warning, and so doesn't memoise.
// Takes files, or reads all of src.
import babel from '@babel/core';
import compiler from 'babel-plugin-react-compiler';
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

const root = path.join(path.dirname(fileURLToPath(import.meta.url)), '..');

const isCode = (file) => /\.tsx?$/.test(file) && !/\.test\.|generated/.test(file);
const named = process.argv.slice(2);
const files = named.length
  ? named
  : readdirSync(path.join(root, 'src'), { recursive: true }).map((file) => path.join('src', file));

let passedOver = 0;
for (const file of files.filter(isCode)) {
  const logger = {
    logEvent(_name, { kind, detail, fnLoc }) {
      if (kind === 'CompileSuccess') return;
      passedOver += 1;
      const reason = detail?.options?.reason ?? detail?.reason ?? kind;
      console.error(`${file}:${fnLoc?.start.line ?? 1} isn't compiled: ${reason}`);
    },
  };
  babel.transformFileSync(path.join(root, file), {
    babelrc: false,
    configFile: false,
    code: false,
    parserOpts: { plugins: ['typescript', 'jsx'] },
    plugins: [[compiler, { panicThreshold: 'none', logger }]],
  });
}
process.exit(passedOver > 0 ? 1 : 0);
