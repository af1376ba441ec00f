// What every command needs first: the packages of the lock file. Uses nothing but Node itself.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import {
  existsSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const ROOT = dirname(dirname(fileURLToPath(import.meta.url)));
const isWindows = process.platform === 'win32';

/** Expo reports nothing about its use, and leaves tsconfig.json as it is. */
const EXPO_SETTINGS = { EXPO_NO_TELEMETRY: '1', EXPO_NO_TYPESCRIPT_SETUP: '1' };

const pathWithPackages = () =>
  [join(ROOT, 'node_modules', '.bin'), process.env.PATH].join(isWindows ? ';' : ':');

const withPackages = ({ env = {}, ...options } = {}) => ({
  cwd: ROOT,
  stdio: 'inherit',
  shell: isWindows,
  ...options,
  env: { ...process.env, ...EXPO_SETTINGS, ...env, PATH: pathWithPackages() },
});

/** Runs a program of the project's packages and answers its exit code. */
export const run = (command, args = [], options = {}) =>
  spawnSync(command, args, withPackages(options)).status ?? 1;

export const start = (command, args = [], options = {}) =>
  spawn(command, args, withPackages(options));

const hashOf = (files) => {
  const hash = createHash('sha256');
  for (const file of files) hash.update(file).update(readFileSync(join(ROOT, file)));
  return hash.digest('hex');
};

const filesIn = (path) => {
  const full = join(ROOT, path);
  if (!existsSync(full)) return [];
  if (!statSync(full).isDirectory()) return [path];
  return readdirSync(full)
    .sort()
    .flatMap((name) => filesIn(`${path}/${name}`));
};

export const installPackages = () => {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(`Norvane needs Node.js 20.19 or newer; this is ${process.versions.node}.`);
    process.exit(1);
  }
  const mark = join(ROOT, 'node_modules/.installed');
  const wanted = hashOf(['package-lock.json']);
  if (existsSync(mark) && readFileSync(mark, 'utf8') === wanted) return;
  console.log('Installing packages, once …');
  const isFresh = !existsSync(join(ROOT, 'node_modules/expo'));
  const options = ['--no-audit', '--no-fund', '--loglevel=error'];
  const code = run('npm', [isFresh ? 'ci' : 'install', ...options]);
  if (code) process.exit(code);
  writeFileSync(mark, wanted);
};

const PAGES = 'dist/pages';

/** Drops builds that nobody has opened for a day. */
const dropOldPages = () => {
  for (const name of readdirSync(join(ROOT, PAGES))) {
    const folder = join(ROOT, PAGES, name);
    const { mtimeMs = 0 } = statSync(folder, { throwIfNoEntry: false }) ?? {};
    if (Date.now() - mtimeMs > 86_400_000) rmSync(folder, { recursive: true, force: true });
  }
};

/** Answers the folder of what Expo's bundler makes of the sources. Each state of them has its own. */
const build = (platform, news, options = []) => {
  const settings = [
    'app.config.ts',
    'metro.config.js',
    'scripts/pageFiles.js',
    'package-lock.json',
  ];
  const sources = ['app', 'index.ts', 'public', ...settings];
  const state = hashOf(sources.flatMap(filesIn)).slice(0, 12);
  const folder = join(ROOT, PAGES, platform === 'web' ? state : `${state}-${platform}`);
  if (existsSync(folder)) {
    const now = new Date();
    utimesSync(folder, now, now);
    return folder;
  }
  console.log(news);
  const unfinished = `${folder}.${process.pid}`;
  const code = run('expo', ['export', '-p', platform, '--output-dir', unfinished, ...options], {
    env: { EXPO_OFFLINE: '1' },
    stdio: ['ignore', process.env.CI ? 'inherit' : 'ignore', 'inherit'],
  });
  if (code) process.exit(code);
  if (existsSync(folder)) rmSync(unfinished, { recursive: true });
  else renameSync(unfinished, folder);
  dropOldPages();
  return folder;
};

/**
 * Answers the folder of the app built for the browser. What runs from one build is not disturbed by the next.
 */
export const buildPage = () => {
  createRequire(import.meta.url)('./copyTextReader.js');
  return build('web', 'Building the page …');
};

/**
 * Answers the app's code as a phone runs it, in words rather than in the bytes of the phone's engine.
 * @param {'android' | 'ios'} platform
 */
export const buildPhoneCode = (platform) => {
  const options = ['--no-bytecode', '--no-minify'];
  const folder = join(build(platform, `Building for ${platform} …`, options), '_expo/static/js');
  const [file] = readdirSync(join(folder, platform));
  return readFileSync(join(folder, platform, file), 'utf8');
};
