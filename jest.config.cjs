/** Unit tests run the phones' modules. `src/testing/nativeModules.ts` replaces the native ones. */
module.exports = {
  preset: 'jest-expo/ios',
  testEnvironment: './scripts/testEnvironment.cjs',
  testMatch: ['<rootDir>/{src,gateway,scripts}/**/*.test.{ts,tsx}'],
  transformIgnorePatterns: [
    '/node_modules/(?!(react-native|@react-native|expo|@expo|@react-navigation|react-navigation|immer|@reduxjs/toolkit|react-redux|redux|redux-thunk|reselect|hono|@noble|@shopify))',
    '/node_modules/@react-native/babel-preset/',
  ],
  // long tests of whole screens are slow on a busy machine
  testTimeout: 60_000,
  setupFiles: ['./scripts/jestSettings.ts', './src/testing/nativeModules.ts'],
};
