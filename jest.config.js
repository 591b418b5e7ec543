/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo/android',
  setupFiles: ['<rootDir>/test/setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/test/setupAfterEnv.ts'],
  testMatch: ['<rootDir>/{src,sandbox,test}/**/*.test.{ts,tsx}'],
  // Many packages ship ES modules only, so all of them are transformed (once: Jest caches them).
  transformIgnorePatterns: ['/node_modules/@react-native/babel-preset/'],
};
