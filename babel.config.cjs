module.exports = (api) => {
  const platform = api.caller((caller) => caller?.platform);
  return {
    presets: ['babel-preset-expo'],
    // Session replay reads these tags on phones; in the browser they would only weigh.
    plugins: platform === 'ios' || platform === 'android' ? ['./scripts/replayTags.cjs'] : [],
  };
};
