/** Unit tests run the modules that phones get; `src/testing/nativeModules.ts` replaces what is native in them. */
module.exports = {
  preset: 'jest-expo/ios',
  testMatch: ['<rootDir>/{src,gateway,scripts}/**/*.test.{ts,tsx}'],
  transformIgnorePatterns: [
    '/node_modules/(?!(react-native|@react-native|expo|@expo|@react-navigation|react-navigation|immer|@reduxjs/toolkit|react-redux|redux|redux-thunk|reselect|hono|@noble|@shopify))',
    '/node_modules/@react-native/babel-preset/',
  ],
  // on a busy machine a test of many presses takes its time
  testTimeout: 60_000,
  setupFiles: ['./scripts/jestSettings.ts', './src/testing/nativeModules.ts'],
};
