module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // Jest runs modules that Node cannot load by import().
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
