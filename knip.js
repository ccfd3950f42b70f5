// With `--production`, knip checks the app without its tests, and also reports code that only tests use.
const isAppAlone = process.argv.includes('--production');

module.exports = {
  entry: [
    'scripts/*.{mjs,js,cjs}',
    'phone/{check,start,journeys/*}.mjs',
    'bench/{emptyPage.tsx,playStart.mjs}',
    'local/images/pixelThread.mjs',
    // Only the type check reads this file.
    'src/platform/platformParity.ts',
    // Metro adds this file to the phones' bundles.
    'src/platform/fetch.polyfill.ts!',
    // The app doesn't use these files. They are kept for code outside this repository, as are the single exports
    // that are marked @public.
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
    // Scripts find these packages in `node_modules` by name, without an import.
    '@fontsource-variable/.+',
    '@sparticuz/chromium',
    'prettier',
  ],
  include: ['files', 'dependencies', 'unlisted', 'unresolved', 'exports', 'types', 'cycles'],
  ignoreExportsUsedInFile: isAppAlone,
};
