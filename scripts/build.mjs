// Builds the app for browsers and for phones.
import { createHash } from 'node:crypto';
import {
  existsSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
} from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';

import { ROOT, run } from './setup.mjs';

/**
 * Gives a finished folder its final name, so that an interrupted command never leaves a
 * half-finished one under it. Keeps the folder that is already there if another process was faster.
 */
export const publishFolder = async (folder, finalName) => {
  for (let attempt = 1; ; attempt += 1) {
    try {
      renameSync(folder, finalName);
      return;
    } catch (error) {
      if (existsSync(finalName)) return rmSync(folder, { recursive: true });
      // On Windows, a virus scanner may still be reading the new files.
      if (error.code !== 'EPERM' || attempt === 20) throw error;
      await setTimeout(500);
    }
  }
};

const hashFiles = (files) => {
  const hash = createHash('sha256');
  for (const file of files) hash.update(file).update(readFileSync(join(ROOT, file)));
  return hash.digest('hex');
};

const listFiles = (path) => {
  const full = join(ROOT, path);
  if (!existsSync(full)) return [];
  if (!statSync(full).isDirectory()) return [path];
  return readdirSync(full)
    .sort()
    .flatMap((name) => listFiles(`${path}/${name}`));
};

const BUILDS = 'dist/pages';
const DAY_MS = 86_400_000;

const deleteOldBuilds = () => {
  for (const name of readdirSync(join(ROOT, BUILDS))) {
    const folder = join(ROOT, BUILDS, name);
    const { mtimeMs = 0 } = statSync(folder, { throwIfNoEntry: false }) ?? {};
    if (Date.now() - mtimeMs > DAY_MS) rmSync(folder, { recursive: true, force: true });
  }
};

/**
 * Returns the folder with the build of the current sources. Each state of the sources has its own
 * folder.
 */
const build = async (platform, message, options = []) => {
  const settings = [
    'app.config.ts',
    'metro.config.js',
    'scripts/splitWebBundle.js',
    'package-lock.json',
  ];
  const sources = ['app', 'index.ts', 'public', ...settings];
  const state = hashFiles(sources.flatMap(listFiles)).slice(0, 12);
  const folder = join(ROOT, BUILDS, platform === 'web' ? state : `${state}-${platform}`);
  if (existsSync(folder)) {
    const now = new Date();
    utimesSync(folder, now, now);
    return folder;
  }
  console.log(message);
  const unfinished = `${folder}.${process.pid}`;
  const code = run('expo', ['export', '-p', platform, '--output-dir', unfinished, ...options], {
    env: { EXPO_OFFLINE: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  // Expo writes this file at the end. When a signal ends Expo, its exit code is 0.
  if (code || !existsSync(join(unfinished, 'metadata.json'))) {
    console.error('The app could not be built.');
    process.exit(code || 1);
  }
  await publishFolder(unfinished, folder);
  deleteOldBuilds();
  return folder;
};

/**
 * Builds the app for browsers, and returns the folder. A command must not listen to SIGINT before:
 * Ctrl+C would end only the build, and the command would go on.
 */
export const buildPage = () => {
  createRequire(import.meta.url)('./copyOcrFiles.js');
  return build('web', 'Building the page …');
};

/**
 * Builds the app for a phone, and returns its code as JavaScript, not as the bytecode that phones
 * run.
 * @param {'android' | 'ios'} platform
 */
export const buildPhoneCode = async (platform) => {
  const options = ['--no-bytecode', '--no-minify'];
  const phoneBuild = await build(platform, `Building for ${platform} …`, options);
  const folder = join(phoneBuild, '_expo/static/js', platform);
  const [file] = readdirSync(folder);
  return readFileSync(join(folder, file), 'utf8');
};
