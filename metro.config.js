const { getDefaultConfig } = require('expo/metro-config');

require('./scripts/copyTextReader');
require('./scripts/pageFiles');

const config = getDefaultConfig(__dirname);

// A module runs when something of it is first used, not when a file that imports it loads.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
