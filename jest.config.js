const preset = require('jest-expo/jest-preset');

// Compiles components with the React Compiler, as the app's bundler does.
const transform = Object.fromEntries(
  Object.entries(preset.transform).map(([pattern, transformer]) =>
    Array.isArray(transformer) && transformer[0] === 'babel-jest'
      ? [
          pattern,
          [
            'babel-jest',
            {
              ...transformer[1],
              plugins: [require.resolve('./scripts/jestDynamicImport.js')],
              caller: { ...transformer[1].caller, supportsReactCompiler: true },
            },
          ],
        ]
      : [pattern, transformer],
  ),
);

module.exports = {
  preset: 'jest-expo',
  transform,
  resolver: '<rootDir>/scripts/jestResolver.js',
  testEnvironment: '<rootDir>/scripts/jestEnvironment.js',
  setupFilesAfterEnv: ['<rootDir>/scripts/jestSetup.js'],
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}', '<rootDir>/local/**/*.test.ts'],
  // Without a cache, the first test compiles all that it imports: half a minute on a busy machine.
  testTimeout: 60_000,
  cacheDirectory: '<rootDir>/.cache/jest',
};
