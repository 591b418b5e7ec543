/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo/android',
  setupFiles: ['<rootDir>/test/setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/test/setupAfterEnv.ts'],
  testMatch: ['<rootDir>/{src,sandbox,test}/**/*.test.{ts,tsx}'],
  // On a new machine, the first test of a file waits until the packages that it uses are compiled.
  testTimeout: 30_000,
  // Many packages contain only ES modules, so all packages are transformed. Jest does this once and caches the result.
  transformIgnorePatterns: ['/node_modules/@react-native/babel-preset/'],
};
