import { readdirSync, readFileSync } from 'node:fs';

const facilities = readdirSync(__dirname, { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map(({ name }) => name);

// If a module has no version for browsers, the browser would load the phone's SDK.
it('compares every module with its version for browsers', () => {
  const compared = readFileSync(`${__dirname}/platformParity.ts`, 'utf8');
  expect(facilities.filter((name) => !compared.includes(`'./${name}/index.web'`))).toEqual([]);
});

// If the extensions differed, Metro could give browsers "index.ts" instead of "index.web.tsx".
it('gives both versions of a module the same file extension', () => {
  const files = facilities.map((name) => readdirSync(`${__dirname}/${name}`));
  expect(
    facilities.filter(
      (_, place) => files[place]?.includes('index.tsx') !== files[place]?.includes('index.web.tsx'),
    ),
  ).toEqual([]);
});
