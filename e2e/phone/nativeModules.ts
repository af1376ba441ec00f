import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Platform } from './phone';

/** The app runs with the native code of its own build, or with that of Expo Go. */
export type Home = 'a build' | 'Expo Go';

const PACKAGES = 'node_modules';
const CODE = { android: ['android'], ios: ['ios', 'apple'] };
/** Patterns for the names of native modules in TypeScript, Swift, and Kotlin. */
const NAME_PATTERNS = [/TurboModuleRegistry\.get\w*<\w+>\(\s*['"](\w+)/g, /^\s*Name\("(\w+)"\)/gm];

const list = (folder: string): string[] => readdirSync(join(PACKAGES, folder));

const listPackages = (): string[] =>
  list('.')
    .flatMap((name) =>
      name.startsWith('@') ? list(name).map((subfolder) => `${name}/${subfolder}`) : name,
    )
    .filter((name) => /^(@react-native-[\w-]+\/|react-native-|expo(-|$))/.test(name));

const listModules = (folder: string): string[] =>
  readdirSync(join(PACKAGES, folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.d)\.(js|ts|swift|kt)$/.test(file))
    .map((file) => readFileSync(join(PACKAGES, folder, file), 'utf8'))
    .flatMap((text) => NAME_PATTERNS.flatMap((name) => [...text.matchAll(name)]))
    .map(([, name]) => name!);

/**
 * Returns the names of the native modules that the app finds on a phone, from the sources of its
 * packages.
 */
export const findNativeModules = (platform: Platform, home: Home): Set<string> => {
  const bundled = readFileSync(join(PACKAGES, 'expo/bundledNativeModules.json'), 'utf8');
  const inExpoGo = ['expo', ...Object.keys(JSON.parse(bundled) as object)];
  const folders = listPackages()
    .filter((name) => home === 'a build' || inExpoGo.includes(name))
    .flatMap((name) => {
      const code = CODE[platform].map((folder) => `${name}/${folder}`);
      const native = code.filter((folder) => existsSync(join(PACKAGES, folder)));
      const specifications = native.length > 0 ? [`${name}/src`] : [];
      return [...native, ...specifications.filter((folder) => existsSync(join(PACKAGES, folder)))];
    });
  return new Set(['react-native/src/private', ...folders].flatMap(listModules));
};
