const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// `npm run bench` measures an empty app of the same stack beside the real one.
if (process.env.BENCH_EMPTY) {
  const { resolveRequest } = config.resolver;
  config.resolver.resolveRequest = (context, name, platform) =>
    (resolveRequest ?? context.resolveRequest)(
      context,
      name.endsWith('/App') ? '../../bench/EmptyApp' : name,
      platform,
    );
}

module.exports = config;
