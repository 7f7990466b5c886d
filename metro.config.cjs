const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Another root component in place of the app: the measurements' empty app, or the gallery of components.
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
