// What every command needs first: the packages of the lock file. Uses nothing but Node itself.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { once } from 'node:events';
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

/** Answers whether this Node is one of `wanted`, such as "^20.19.4 || >=24.3.0". */
const isNodeIn = (wanted) => {
  const [major, ...rest] = process.versions.node.split('.').map(Number);
  return wanted.split('||').some((range) => {
    const [least, ...others] = range.match(/\d+/g).map(Number);
    if (major !== least) return major > least && range.includes('>=');
    const differing = others.findIndex((number, n) => number !== rest[n]);
    return differing < 0 || rest[differing] > others[differing];
  });
};

export const installPackages = async () => {
  const { engines } = JSON.parse(readFileSync(join(ROOT, 'package.json'), 'utf8'));
  if (!isNodeIn(engines.node)) {
    console.error(`Norvane needs Node.js ${engines.node}; this is ${process.versions.node}.`);
    process.exit(1);
  }
  const list = join(ROOT, 'node_modules/.package-lock.json');
  const installed = statSync(list, { throwIfNoEntry: false });
  if (installed?.mtimeMs > statSync(join(ROOT, 'package-lock.json')).mtimeMs) return;
  console.log('Installing packages, once …');
  // npm writes this list last. Where it is missing, an install was broken off, and the next one begins anew.
  rmSync(list, { force: true });
  const options = ['--no-audit', '--no-fund', '--loglevel=error'];
  const npm = start('npm', [installed ? 'install' : 'ci', ...options]);
  // By itself npm goes on for a while after Ctrl-C, and would meet the next install.
  const end = () => npm.kill('SIGKILL');
  process.once('SIGINT', end);
  const [code] = await once(npm, 'exit');
  process.off('SIGINT', end);
  if (code !== 0) process.exit(code ?? 1);
};

const PAGES = 'dist/pages';

/** Drops builds that nobody has opened for a day. */
const deleteOldBuilds = () => {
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
    'scripts/splitWebBundle.js',
    'package-lock.json',
  ];
  const sources = ['app', 'index.ts', 'public', ...settings];
  const state = hashFiles(sources.flatMap(listFiles)).slice(0, 12);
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
  deleteOldBuilds();
  return folder;
};

/**
 * Answers the folder of the app built for the browser. What runs from one build is not disturbed by the next.
 */
export const buildPage = () => {
  createRequire(import.meta.url)('./copyOcrFiles.js');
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
