const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// APP_ROOT names the root component to bundle in place of the app: the empty app of `bench/`, or the gallery.
if (process.env.APP_ROOT) {
  const { resolveRequest } = config.resolver;
  config.resolver.resolveRequest = (context, name, platform) =>
    (resolveRequest ?? context.resolveRequest)(
      context,
      name.endsWith('/App') ? `../../${process.env.APP_ROOT}` : name,
      platform,
    );
}

module.exports = config;
