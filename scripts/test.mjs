// Every check that a change has to pass, cheapest first.
import { findChromium } from './findChromium.mjs';
import { install, run } from './start.mjs';

await install();

// Fails at once if there is no browser, not at the last step.
findChromium();

const steps = [
  ['Generated files', process.execPath, ['scripts/generate.mjs', '--check']],
  ['Types', 'npx', ['tsc', '--noEmit']],
  ['Types on phones', 'npx', ['tsc', '--noEmit', '-p', 'phone']],
  ['Imports', 'npx', ['knip']],
  ['Imports of the app alone', 'npx', ['knip', '--production']],
  ['Lint and import rules', 'npx', ['eslint', '.', '--max-warnings', '0']],
  ['Form', 'npx', ['prettier', '--check', '.']],
  ['Unit tests', 'npx', ['jest']],
  ['Both phones', process.execPath, ['phone/check.mjs']],
  ['Browser journeys', 'npx', ['playwright', 'test']],
];

for (const [name, command, args] of steps) {
  console.log(`\n── ${name}`);
  const code = await run(command, args);
  if (code !== 0) {
    console.error(`\n${name}: failed.`);
    process.exit(code);
  }
}
