const { readdirSync } = require('node:fs');

const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');

// Who may import whom, top to bottom: a room uses those below it. `docs/rooms.md` draws the same house.
const floors = [
  'app',
  'navigation',
  'features',
  'config',
  'state',
  'session',
  'ui',
  'telemetry',
  'data',
  'i18n',
  'base',
  'platform',
];
// What a room may offer to those below it.
const offered = {
  // Names of places, and the one way to each.
  navigation: [
    './routes.ts',
    './routeParams.ts',
    './links/matchPaths.ts',
    './openProduct.ts',
    './openListing.ts',
    './openBag.ts',
    './openBagFromCheckout.ts',
    './openCheckout.ts',
    './openCheckoutStep.ts',
    './openOrderConfirmation.ts',
    './openOrderDetails.ts',
    './openPath.ts',
    './openLink.ts',
    './testNavigationRecorder.ts',
    './openWishlist.ts',
    './openWebView.ts',
    './getFocusedScreenKey.ts',
  ],
  // The session's end takes the customer along. Pictures for one country come from a host of its own.
  state: ['./forgetCustomer.ts', './country.tsx'],
  // Two of the links that a request passes: their order stands in one place, with the others.
  session: ['./authorizationLink.ts'],
  telemetry: ['./analytics/analyticsLink.ts'],
  // Types of what is stored and of what the home page brings.
  data: ['./catalogue/listingParams.ts', './commerce/generated.ts'],
  // Keys and tables that the phone's side reads, too.
  base: ['./settings/settings.ts', './settings/featureFlagTable.ts', './storage/storageKeys.ts'],
};
const zones = floors.flatMap((lower, depth) =>
  floors.slice(0, depth).map((upper) => ({
    target: `./src/${lower}`,
    from: `./src/${upper}`,
    except: offered[upper] ?? [],
    message: `${lower}/ lies below ${upper}/ and must not know it.`,
  })),
);

// What lies on a feature's first level is offered to everybody; its folders are its own.
const privateFolders = readdirSync(`${__dirname}/src/features`, { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map(({ name }) => ({
    target: [`./src/!(features)/**`, `./src/features/!(${name})/**`],
    from: `./src/features/${name}/*/**`,
    message: `The folders of ${name}/ are private: use what lies on its first level.`,
  }));

// Each of these has its own function, which knows what may lie over it and where back leads.
const places = {
  PRODUCT_DETAIL: 'openProduct',
  PRODUCT_LISTING: 'openListing',
  WISHLIST_LANDING: 'openWishlist',
  BAG_CHECKOUT: 'openBag, openCheckout or openCheckoutStep',
  START_CHECKOUT: 'openCheckout or openCheckoutStep',
  START_CHECKOUT_MODAL: 'openCheckout',
};

module.exports = defineConfig([
  {
    ignores: [
      'android/*',
      'ios/*',
      'dist/*',
      '.cache/*',
      'src/data/*/generated*',
      'node_modules/*',
    ],
  },
  expo,
  { files: ['*.js', 'scripts/*.js'], languageOptions: { globals: { __dirname: 'readonly' } } },
  {
    files: ['**/*.{ts,tsx}'],
    rules: {
      // A table of names and the type of its values share one name; the compiler sees real doubles.
      '@typescript-eslint/no-redeclare': 'off',
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-non-null-assertion': 'error',
      // The compiler knows what a module exports, and knip finds circles in seconds: together
      // with the types, the linter's own rules for both would double its time.
      'import/namespace': 'off',
      'import/no-restricted-paths': [
        'error',
        {
          basePath: __dirname,
          zones: [
            ...zones,
            ...privateFolders,
            {
              target: './src/**/!(*.test).*',
              from: './local',
              message: 'The local shop never gets into the app.',
            },
          ],
        },
      ],
      'no-restricted-syntax': [
        'error',
        {
          selector:
            'Program:not(:has(> :not(ExportAllDeclaration, ExportNamedDeclaration[source])))[body.length>0]',
          message: 'A file that only re-exports hides where things live.',
        },
        ...Object.entries(places).map(([route, opener]) => ({
          selector: `CallExpression[callee.object.name='navigation'][callee.property.name=/^(navigate|push)$/][arguments.0.property.name='${route}']`,
          message: `There is one way to this place: navigation/${opener}.`,
        })),
        {
          selector:
            'JSXOpeningElement:matches([name.name="View"], [name.property.name="View"]):has(> JSXAttribute[name.name=/^(aria-live|accessibilityLiveRegion)$/]):not(:has(> JSXAttribute[name.name="collapsable"]))',
          message:
            'Phones leave out a view that draws nothing, and its live region with it: use LiveRegion.',
        },
        {
          selector:
            ':matches(MemberExpression[object.name=/form|methods/i], MemberExpression[object.callee.name=/^use\\w*Form(Context)?$/]) > Identifier.property[name=/^(watch|formState)$/], VariableDeclarator[init.callee.name=/^use\\w*Form(Context)?$/] > ObjectPattern > Property[key.name=/^(watch|formState)$/]',
          message:
            "A form's methods never change, so the compiler keeps their first answer: read through useWatch and useFormState.",
        },
      ],
    },
  },
  {
    files: ['{src,local,e2e}/**/*.{ts,tsx}'],
    languageOptions: { parserOptions: { projectService: true, tsconfigRootDir: __dirname } },
    rules: {
      // A failure that nobody awaits is lost. Where nobody has to wait, "void" says so.
      '@typescript-eslint/no-floating-promises': 'error',
    },
  },
  {
    files: ['e2e/*.spec.ts'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: '@playwright/test',
              importNames: ['test'],
              message: 'Journeys take "test" from ./phone: it opens a fresh shop for each.',
            },
          ],
        },
      ],
    },
  },
]);
