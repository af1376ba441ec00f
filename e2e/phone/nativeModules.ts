import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Platform } from './phone';

/** With whose native code the app runs: that of a build of its own, or what Expo Go brings. */
export type Home = 'a build' | 'Expo Go';

const PACKAGES = 'node_modules';
const CODE = { android: ['android'], ios: ['ios', 'apple'] };
/** How TypeScript, Swift and Kotlin name a native module. */
const NAMES = [/TurboModuleRegistry\.get\w*<\w+>\(\s*['"](\w+)/g, /^\s*Name\("(\w+)"\)/gm];

const list = (folder: string): string[] => readdirSync(join(PACKAGES, folder));

const listPackages = (): string[] =>
  list('.')
    .flatMap((name) =>
      name.startsWith('@') ? list(name).map((inside) => `${name}/${inside}`) : name,
    )
    .filter((name) => /^(@react-native-[\w-]+\/|react-native-|expo(-|$))/.test(name));

const listModules = (folder: string): string[] =>
  readdirSync(join(PACKAGES, folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.d)\.(js|ts|swift|kt)$/.test(file))
    .map((file) => readFileSync(join(PACKAGES, folder, file), 'utf8'))
    .flatMap((text) => NAMES.flatMap((name) => [...text.matchAll(name)]))
    .map(([, name]) => name!);

/** The native modules that the app finds on a phone, as the sources of its packages name them. */
export const findNativeModules = (platform: Platform, home: Home): Set<string> => {
  const bundled = readFileSync(join(PACKAGES, 'expo/bundledNativeModules.json'), 'utf8');
  const inExpoGo = ['expo', ...Object.keys(JSON.parse(bundled) as object)];
  const folders = listPackages()
    .filter((name) => home === 'a build' || inExpoGo.includes(name))
    .flatMap((name) => {
      const code = CODE[platform].map((folder) => `${name}/${folder}`);
      const native = code.filter((folder) => existsSync(join(PACKAGES, folder)));
      const specified = native.length > 0 ? [`${name}/src`] : [];
      return [...native, ...specified.filter((folder) => existsSync(join(PACKAGES, folder)))];
    });
  return new Set(['react-native/src/private', ...folders].flatMap(listModules));
};
