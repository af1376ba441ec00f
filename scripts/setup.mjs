// Installs the packages, and runs their programs. Every command begins with it, so it imports only
// Node's own modules.
import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

export const ROOT = dirname(dirname(fileURLToPath(import.meta.url)));
const isWindows = process.platform === 'win32';

const EXPO_SETTINGS = { EXPO_NO_TELEMETRY: '1', EXPO_NO_TYPESCRIPT_SETUP: '1' };

const readJson = (...path) => JSON.parse(readFileSync(join(ROOT, ...path), 'utf8'));

/**
 * Returns the script of a package's program, for Node to run directly. On Windows, the links in
 * `node_modules/.bin` need a shell, which splits paths at spaces, and is killed without its program.
 */
const findProgram = (name) => {
  const { bin } = readJson('node_modules', name, 'package.json');
  return join(ROOT, 'node_modules', name, typeof bin === 'string' ? bin : bin[name]);
};

const toSpawnOptions = ({ env, ...options }) => ({
  cwd: ROOT,
  stdio: 'inherit',
  ...options,
  env: { ...process.env, ...EXPO_SETTINGS, ...env },
});

export const run = (name, args = [], options = {}) =>
  spawnSync(process.execPath, [findProgram(name), ...args], toSpawnOptions(options)).status ?? 1;

export const start = (name, args = [], options = {}) =>
  spawn(process.execPath, [findProgram(name), ...args], toSpawnOptions(options));

/** Ctrl+C, an end from outside, and a closed terminal. */
export const END_SIGNALS = ['SIGINT', 'SIGTERM', 'SIGHUP'];

/** Ends a program. Windows would leave the processes running that it has started. */
export const stop = (program) => {
  if (program.exitCode !== null) return;
  if (isWindows) spawnSync('taskkill', ['/pid', String(program.pid), '/t', '/f']);
  else program.kill();
};

/** Returns true if this Node.js is in a range such as "^20.19.4 || >=24.3.0". */
const isNodeInRange = (ranges) => {
  const [major, ...rest] = process.versions.node.split('.').map(Number);
  return ranges.split('||').some((range) => {
    const [minMajor, ...minRest] = range.match(/\d+/g).map(Number);
    if (major !== minMajor) return major > minMajor && range.includes('>=');
    const differing = minRest.findIndex((number, index) => number !== rest[index]);
    return differing < 0 || rest[differing] > minRest[differing];
  });
};

/** npm writes this file at the end of an installation. */
const INSTALLED = join(ROOT, 'node_modules/.package-lock.json');

const isInstalled = () =>
  statSync(INSTALLED, { throwIfNoEntry: false })?.mtimeMs >
  statSync(join(ROOT, 'package-lock.json')).mtimeMs;

/** Has the process id of the npm that is installing the packages. */
const INSTALL_LOCK = join(ROOT, '.cache/install.pid');
/** After this time, another program may have got the process id. */
const MAX_INSTALL_MS = 20 * 60_000;

const lockInstallation = () => {
  mkdirSync(dirname(INSTALL_LOCK), { recursive: true });
  try {
    writeFileSync(INSTALL_LOCK, String(process.pid), { flag: 'wx' });
    return true;
  } catch (error) {
    if (error.code !== 'EEXIST') throw error;
    return false;
  }
};

const isInstalling = () => {
  try {
    process.kill(Number(readFileSync(INSTALL_LOCK, 'utf8')), 0);
    return Date.now() - statSync(INSTALL_LOCK).mtimeMs < MAX_INSTALL_MS;
  } catch (error) {
    return error.code === 'EPERM';
  }
};

/**
 * Waits for another command that installs the packages, or for an npm that has outlived its
 * command.
 */
const waitForInstallation = async () => {
  console.log('Waiting for another installation of the packages …');
  while (isInstalling()) await setTimeout(300);
};

export const startNpm = (args) => {
  const options = { cwd: ROOT, stdio: 'inherit' };
  const script = process.env.npm_execpath ?? '';
  return script.endsWith('npm-cli.js')
    ? spawn(process.execPath, [script, ...args], options)
    : spawn('npm', args, { ...options, shell: isWindows });
};

const runNpm = async () => {
  console.log('Installing packages, once …');
  const command = existsSync(INSTALLED) ? 'install' : 'ci';
  // Without this file, the next command knows that this installation was interrupted.
  rmSync(INSTALLED, { force: true });
  // With the default of 10 seconds between retries, an installation without a network fails only
  // after several minutes.
  const options = ['--no-audit', '--no-fund', '--loglevel=error', '--fetch-retry-mintimeout=1000'];
  const npm = startNpm([command, ...options]);
  writeFileSync(INSTALL_LOCK, String(npm.pid));
  // If the user ends this command, npm would continue to install in the background.
  const endNpm = () => npm.kill('SIGKILL');
  for (const signal of END_SIGNALS) process.on(signal, endNpm);
  const [code, endedBy] = await once(npm, 'exit');
  for (const signal of END_SIGNALS) process.off(signal, endNpm);
  rmSync(INSTALL_LOCK, { force: true });
  if (endedBy) process.exit(1);
  // Without a network, npm may fail with exit code 0.
  if (code === 0 && existsSync(INSTALLED)) return;
  console.error(
    'The packages could not be installed. Is there a network connection, and can you write to this folder?',
  );
  process.exit(code || 1);
};

export const installPackages = async () => {
  const { engines } = readJson('package.json');
  if (!isNodeInRange(engines.node)) {
    console.error(`Norvane needs Node.js ${engines.node}; this is ${process.versions.node}.`);
    process.exit(1);
  }
  while (!isInstalled()) {
    if (lockInstallation()) await runNpm();
    else if (isInstalling()) await waitForInstallation();
    else rmSync(INSTALL_LOCK, { force: true });
  }
};
