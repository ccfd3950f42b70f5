// Writes the types, documents and hooks of both endpoints, and the README's table of settings. With --check,
// it fails if a file in the repository is out of date.
import { readFile, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';

import { generate, loadContext } from '@graphql-codegen/cli';
import 'tsx/cjs';

const checksOnly = process.argv.includes('--check');
/**
 * Node's `require` can load this TypeScript file because `tsx/cjs` was imported above.
 */
const { settingKeys } = createRequire(import.meta.url)('../src/base/settings/settingKeys.ts');

async function readmeWithSettings() {
  const tableHead = '| Key | Meaning | Default |\n| --- | --- | --- |\n';
  // Without the exact heading, the split yields one part and `after` is undefined.
  const [before, after] = (await readFile('README.md', 'utf8')).split(tableHead);
  if (after === undefined) throw new Error('The README has lost its table of settings');
  const rows = Object.entries(settingKeys).map(([key, { meaning, localDefault, onPhones }]) => {
    const local = localDefault ? `\`${localDefault}\`` : 'empty';
    return `| \`${key}\` | ${meaning} | ${local}${onPhones ? `; phones: ${onPhones}` : ''} |\n`;
  });
  // Removes the old rows, which are the lines directly after the heading that start with a bar.
  // The text behind the table stays.
  return before + tableHead + rows.join('') + after.replace(/^(\|.*\n)*/, '');
}

/**
 * With `false`, the generator returns the files without writing them, so that the loop below can
 * compare first.
 */
const files = [
  ...(await generate(await loadContext('codegen.ts'), false)),
  { filename: 'README.md', content: await readmeWithSettings() },
];

let stale = 0;
for (const { filename, content } of files) {
  // A missing file reads as empty, so it is written, or reported as stale with --check.
  const current = await readFile(filename, 'utf8').catch(() => '');
  if (current === content) continue;
  if (checksOnly) {
    stale += 1;
    console.error(`${filename} is stale: run node scripts/generate.mjs`);
  } else {
    await writeFile(filename, content);
    console.log(`${filename} written`);
  }
}
process.exit(stale > 0 ? 1 : 0);
