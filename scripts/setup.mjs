// What every command needs first: the packages of the lock file. Uses nothing but Node itself.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const ROOT = dirname(dirname(fileURLToPath(import.meta.url)));
const isWindows = process.platform === 'win32';

/** Runs a program of the project's packages and answers its exit code. */
export const run = (command, args = [], { env = {}, ...options } = {}) =>
  spawnSync(command, args, {
    cwd: ROOT,
    stdio: 'inherit',
    shell: isWindows,
    ...options,
    env: { ...process.env, EXPO_NO_TELEMETRY: '1', ...env, PATH: pathWithPackages() },
  }).status ?? 1;

export const start = (command, args = [], { env = {}, ...options } = {}) =>
  spawn(command, args, {
    cwd: ROOT,
    stdio: 'inherit',
    shell: isWindows,
    ...options,
    env: { ...process.env, EXPO_NO_TELEMETRY: '1', ...env, PATH: pathWithPackages() },
  });

const pathWithPackages = () =>
  [join(ROOT, 'node_modules', '.bin'), process.env.PATH].join(isWindows ? ';' : ':');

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

/** Does `work` unless it was done for these very files already. */
const onceFor = (mark, key, work) => {
  const file = join(ROOT, mark);
  if (existsSync(file) && readFileSync(file, 'utf8') === key) return;
  work();
  writeFileSync(file, key);
};

export const installPackages = () => {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(`Norvane needs Node.js 20.19 or newer; this is ${process.versions.node}.`);
    process.exit(1);
  }
  onceFor('node_modules/.installed', hashOf(['package-lock.json']), () => {
    console.log('Installing packages, once …');
    const isFresh = !existsSync(join(ROOT, 'node_modules/expo'));
    const options = ['--no-audit', '--no-fund', '--loglevel=error'];
    const code = run('npm', [isFresh ? 'ci' : 'install', ...options]);
    if (code) process.exit(code);
  });
};

/** Builds the app for the browser into dist/page, unless it stands there for the present sources. */
export const buildPage = () => {
  const folder = 'dist/page';
  const sources = ['app', 'index.ts', 'app.config.ts', 'public', 'package-lock.json'];
  onceFor(`${folder}.built`, hashOf(sources.flatMap(filesIn)), () => {
    console.log('Building the page …');
    const code = run('expo', ['export', '-p', 'web', '--output-dir', folder], {
      env: { EXPO_OFFLINE: '1' },
      stdio: ['ignore', process.env.CI ? 'inherit' : 'ignore', 'inherit'],
    });
    if (code) process.exit(code);
  });
  return join(ROOT, folder);
};
