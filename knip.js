// With `--production`, knip checks the app alone: what only tests use is then unused, too.
const isAppAlone = process.argv.includes('--production');

module.exports = {
  entry: [
    'scripts/*.{mjs,js,cjs}',
    'phone/{check,start}.mjs',
    'bench/{emptyPage.tsx,playStart.mjs}',
    'local/images/pixelThread.mjs',
    // Only the type check reads this file.
    'src/platform/platformParity.ts',
    // Documents outside this repository refer to these. Single exports of that kind are marked @public.
    'src/{state/withSalesInfo,ui/wrappers/with*}.tsx!',
    'src/data/cache/{deleteFromApolloCache,updateApolloQueryCache}.ts!',
  ],
  project: [
    '*.{ts,js,mjs}!',
    'src/**/*.{ts,tsx}!',
    '!src/**/test[A-Z]*.{ts,tsx}!',
    '{bench,e2e,local,phone,scripts}/**/*.{ts,tsx,js,mjs,cjs}',
  ],
  // The local shop serves these scripts with a web page.
  ignoreFiles: ['local/web/hostedCards/*.js'],
  ignoreDependencies: [
    // These aren't imported, but found in `node_modules` by their names.
    '@fontsource-variable/.+',
    '@sparticuz/chromium',
    'prettier',
  ],
  include: ['files', 'dependencies', 'unlisted', 'unresolved', 'exports', 'types', 'cycles'],
  ignoreExportsUsedInFile: isAppAlone,
};
