const { readdirSync } = require('node:fs');

const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');
const reactHooks = require('eslint-plugin-react-hooks');

// The folders of src, from top to bottom: each may import those below it. `docs/architecture.md` explains them.
const layers = [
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
// Exceptions: files of a layer that lower layers may import.
const offered = {
  // Route names, and the functions that open screens.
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
  // The testers' screen in `config` deletes the saved filters.
  features: ['./listing/savedFilters.tsx'],
  // `session` deletes the customer's data when a session ends. `ui` loads images from a host that depends on
  // the country.
  state: ['./forgetCustomer.ts', './country.tsx'],
  // Apollo links, which `data/links/linkChains.ts` puts in order.
  session: ['./authorizationLink.ts'],
  telemetry: ['./analytics/analyticsLink.ts'],
  // Types that `base` uses for stored values, the home page and request fields.
  data: ['./catalogue/listingParams.ts', './commerce/generated.ts'],
  // Settings and tables of names, which `platform` needs, too.
  base: ['./settings/settings.ts', './settings/featureFlagTable.ts', './storage/storageKeys.ts'],
};
const zones = layers.flatMap((lower, depth) =>
  layers.slice(0, depth).map((upper) => ({
    target: `./src/${lower}`,
    from: `./src/${upper}`,
    except: offered[upper] ?? [],
    message: `${lower}/ is a lower layer than ${upper}/ and must not import it.`,
  })),
);

// The files at the top of a feature's folder are public; its subfolders are private.
const privateFolders = readdirSync(`${__dirname}/src/features`, { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map(({ name }) => ({
    target: [`./src/!(features)/**`, `./src/features/!(${name})/**`],
    from: `./src/features/${name}/*/**`,
    message: `The subfolders of ${name}/ are private: import a file at its top.`,
  }));

// Screens that only the named functions may open. These functions know which screens to close first, and
// where back leads.
const places = {
  PRODUCT_DETAIL: 'openProduct',
  PRODUCT_LISTING: 'openListing',
  WISHLIST_LANDING: 'openWishlist',
  BAG_CHECKOUT: 'openBag, openCheckout or openCheckoutStep',
  START_CHECKOUT: 'openCheckout or openCheckoutStep',
  START_CHECKOUT_MODAL: 'openCheckout',
};

/**
 * The rules that run the React Compiler. Version 7.0.1 of their package contains the compiler that builds the
 * app. Later versions compile more than it does, so they wouldn't report all components that it skips.
 */
const compilerRules = (setting) =>
  Object.fromEntries(
    Object.keys(reactHooks.rules)
      .filter((name) => !['rules-of-hooks', 'exhaustive-deps'].includes(name))
      .map((name) => [`react-hooks/${name}`, setting]),
  );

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
  // Off to save time, except for the app's components.
  { rules: compilerRules('off') },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['**/*.test.*'],
    // The compiler skips what these rules report, and so doesn't memoise it. Calls such as `Gesture.Pan()` are
    // allowed: an error about them would hide the component's other errors.
    rules: compilerRules(['error', { environment: { validateNoCapitalizedCalls: null } }]),
  },
  { files: ['*.js', 'scripts/*.js'], languageOptions: { globals: { __dirname: 'readonly' } } },
  {
    files: ['**/*.{ts,tsx}'],
    rules: {
      // Off, because a table of constants and the type of its values share one name. TypeScript finds real
      // redeclarations.
      '@typescript-eslint/no-redeclare': 'off',
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-non-null-assertion': 'error',
      // Off to save time: TypeScript checks what a module exports. `import/no-cycle` isn't on, either,
      // because knip finds circular imports.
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
              message: 'The app must not import the local shop.',
            },
          ],
        },
      ],
      'no-restricted-syntax': [
        'error',
        {
          selector:
            'Program:not(:has(> :not(ExportAllDeclaration, ExportNamedDeclaration[source])))[body.length>0]',
          message: 'A file that only re-exports hides where things are defined.',
        },
        ...Object.entries(places).map(([route, opener]) => ({
          selector: `CallExpression[callee.object.name='navigation'][callee.property.name=/^(navigate|push)$/][arguments.0.property.name='${route}']`,
          message: `Open this screen with ${opener} from src/navigation.`,
        })),
        {
          selector:
            'JSXOpeningElement:matches([name.name="View"], [name.property.name="View"]):has(> JSXAttribute[name.name=/^(aria-live|accessibilityLiveRegion)$/]):not(:has(> JSXAttribute[name.name="collapsable"]))',
          message:
            'React Native removes a view that renders nothing itself, and its live region with it: use LiveRegion.',
        },
        {
          selector:
            ':matches(MemberExpression[object.name=/form|methods/i], MemberExpression[object.callee.name=/^use\\w*Form(Context)?$/]) > Identifier.property[name=/^(watch|formState)$/], VariableDeclarator[init.callee.name=/^use\\w*Form(Context)?$/] > ObjectPattern > Property[key.name=/^(watch|formState)$/]',
          message:
            'A form object never changes, so the React Compiler keeps its first values: read it through useWatch and useFormState.',
        },
      ],
    },
  },
  {
    files: ['{src,local,e2e}/**/*.{ts,tsx}'],
    languageOptions: { parserOptions: { projectService: true, tsconfigRootDir: __dirname } },
    rules: {
      // The error of a promise that isn't awaited is lost. If no code needs to wait, write "void" before the promise.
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
              message: 'Import "test" from ./fixtures: it resets the local shop for each test.',
            },
          ],
        },
      ],
    },
  },
]);
