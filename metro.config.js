const { readdirSync } = require('node:fs');
const { join } = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

require('./scripts/copyOcrFiles');
require('./scripts/splitWebBundle');

// On Android, Expo's own fetch returns half a response as a complete one when the connection
// breaks.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

const config = getDefaultConfig(__dirname);

const listFiles = (layer) => {
  const folder = join(__dirname, 'app', layer);
  return readdirSync(folder, { recursive: true }).map((name) => [join(folder, name), true]);
};

// Modules run when something of them is first used, not when they are imported, so that the app
// starts quickly. Modules of screens run when they are loaded, which happens while the app is idle,
// so that screens open quickly.
const screenFiles = Object.fromEntries(['components', 'flows', 'pages'].flatMap(listFiles));

/**
 * A release for phones gets the airline's URL only from this setting. In development, `npm start`
 * sets it.
 */
const checkAirline = ({ dev, platform }) => {
  const address = process.env.EXPO_PUBLIC_AIRLINE_URL ?? '';
  if (dev || platform === 'web' || address.startsWith('https://')) return;
  console.warn(
    `This release cannot reach the airline: EXPO_PUBLIC_AIRLINE_URL ${address ? 'must begin with https://' : 'is missing'}.`,
  );
};

config.transformer.getTransformOptions = async (entries, options) => {
  checkAirline(options);
  return {
    transform: { experimentalImportSupport: true, inlineRequires: { blockList: screenFiles } },
  };
};

// In browsers, the app replaces React Native's `Image` and the code behind import().
const WEB_REPLACEMENTS = {
  [join('react-native-web', 'dist', 'exports', 'Image', 'index.js')]:
    'app/platform/image/Image.web.tsx',
  [join('expo', 'internal', 'async-require-module.js')]: 'app/start/importModule.web.ts',
};
config.resolver.resolveRequest = (context, name, platform) => {
  const resolution = context.resolveRequest(context, name, platform);
  const replacement =
    platform === 'web' &&
    Object.keys(WEB_REPLACEMENTS).find((file) => resolution.filePath?.endsWith(file));
  return replacement
    ? { type: 'sourceFile', filePath: join(__dirname, WEB_REPLACEMENTS[replacement]) }
    : resolution;
};

module.exports = config;
