// Once for everything, and once for the app alone (`--production`): there, what only tests read is unused.
const isAppAlone = process.argv.includes('--production');

module.exports = {
  entry: [
    'scripts/*.{mjs,js,cjs}',
    'phone/{check,start}.mjs',
    'bench/{emptyPage.tsx,playStart.mjs}',
    'local/images/pixelThread.mjs',
    // Read by the type check alone.
    'src/platform/platformParity.ts',
    // Names that documents outside this repository rely on; others are marked @public.
    'src/{state/withSalesInfo,ui/wrappers/with*}.tsx!',
    'src/data/cache/{deleteFromApolloCache,updateApolloQueryCache}.ts!',
  ],
  project: [
    '*.{ts,js,mjs}!',
    'src/**/*.{ts,tsx}!',
    '!src/**/test[A-Z]*.{ts,tsx}!',
    '{bench,e2e,local,phone,scripts}/**/*.{ts,tsx,js,mjs,cjs}',
  ],
  // Scripts of a page that the local shop serves.
  ignoreFiles: ['local/web/hostedCards/*.js'],
  ignoreDependencies: [
    // Found by their names in a folder, not imported.
    '@fontsource-variable/.+',
    '@sparticuz/chromium',
    'prettier',
  ],
  include: ['files', 'dependencies', 'unlisted', 'unresolved', 'exports', 'types', 'cycles'],
  ignoreExportsUsedInFile: isAppAlone,
};
