/** Unit tests run the app's own code with `platform/` modules in their browser forms (scripts/jestResolver.cjs). */
module.exports = {
  preset: 'jest-expo',
  resolver: './scripts/jestResolver.cjs',
  testMatch: ['<rootDir>/{src,gateway,scripts}/**/*.test.{ts,tsx}'],
  transformIgnorePatterns: [
    '/node_modules/(?!(react-native|@react-native|expo|@expo|@react-navigation|react-navigation|immer|@reduxjs/toolkit|react-redux|redux|redux-thunk|reselect|hono|@noble|@shopify))',
    '/node_modules/@react-native/babel-preset/',
  ],
  setupFiles: ['./scripts/jestSettings.ts'],
};
