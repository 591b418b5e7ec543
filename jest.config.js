/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo/android',
  setupFiles: ['<rootDir>/test/setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/test/setupAfterEnv.ts'],
  testMatch: ['<rootDir>/{src,sandbox,test}/**/*.test.{ts,tsx}'],
  // On a machine that has just been set up, a file's first test waits for its packages to be compiled.
  testTimeout: 30_000,
  // Many packages ship ES modules only, so all of them are transformed (once: Jest caches them).
  transformIgnorePatterns: ['/node_modules/@react-native/babel-preset/'],
};
