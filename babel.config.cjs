module.exports = (api) => {
  const platform = api.caller((caller) => caller?.platform);
  return {
    presets: ['babel-preset-expo'],
    // Only phones have session replay, which reads these tags.
    plugins: platform === 'ios' || platform === 'android' ? ['./scripts/replayTags.cjs'] : [],
  };
};
