const { readdirSync } = require('node:fs');
const { join } = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

require('./scripts/copyOcrFiles');
require('./scripts/splitWebBundle');

// On Android the other fetch, Expo's own, hands over half an answer as a whole one when the connection breaks.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

const config = getDefaultConfig(__dirname);

const listFiles = (floor) => {
  const folder = join(__dirname, 'app', floor);
  return readdirSync(folder, { recursive: true }).map((name) => [join(folder, name), true]);
};

// A module runs when something of it is first used, not when a file that imports it loads: so the app
// starts soon. Those of the screens run as they load, which they do in idle moments: so a press opens them soon.
const screenFiles = Object.fromEntries(['components', 'flows', 'pages'].flatMap(listFiles));

/** A release for phones finds its airline by a setting alone; in development that is the computer at hand. */
const checkAirline = ({ dev, platform }) => {
  const address = process.env.EXPO_PUBLIC_AIRLINE_URL ?? '';
  if (dev || platform === 'web' || address.startsWith('https://')) return;
  console.warn(
    `EXPO_PUBLIC_AIRLINE_URL is ${address ? 'no https address, and phones refuse others' : 'missing'}: this release reaches no airline.`,
  );
};

config.transformer.getTransformOptions = async (entries, options) => {
  checkAirline(options);
  return {
    transform: { experimentalImportSupport: true, inlineRequires: { blockList: screenFiles } },
  };
};

// In browsers `Image` and what import() does are the app's own.
const WEB_REPLACEMENTS = {
  [join('react-native-web', 'dist', 'exports', 'Image', 'index.js')]:
    'app/platform/image/Image.web.tsx',
  [join('expo', 'internal', 'async-require-module.js')]: 'app/start/importModule.web.ts',
};
config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  const own =
    platform === 'web' &&
    Object.keys(WEB_REPLACEMENTS).find((file) => found.filePath?.endsWith(file));
  return own ? { type: 'sourceFile', filePath: join(__dirname, WEB_REPLACEMENTS[own]) } : found;
};

module.exports = config;
