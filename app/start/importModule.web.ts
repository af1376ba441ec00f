import { withTimeout } from '#/platform/withTimeout';

declare global {
  // eslint-disable-next-line no-var -- only "var" declares a property of the global object
  var __loadBundleAsync: (address: string) => Promise<void>;
}

/** Longer than the largest file takes on a poor connection, in milliseconds. */
const LOAD_TIMEOUT_MS = 20_000;

/** How often a file has not come. */
const failureCounts = new Map<string, number>();

/** Also fails when something else comes under the file's name, such as a network's sign-in page, which does not run. */
const loadCode = async (address: string): Promise<void> => {
  let isCode = true;
  const listen = ({ filename }: ErrorEvent) => {
    if (filename.endsWith(address)) isCode = false;
  };
  window.addEventListener('error', listen);
  try {
    await withTimeout(globalThis.__loadBundleAsync(address), LOAD_TIMEOUT_MS);
  } finally {
    window.removeEventListener('error', listen);
  }
  if (!isCode) throw new Error(`${address} is no code`);
};

/** Gives up what does not come. The next try has another address: browsers ask for the same one only once. */
const loadFile = async (address: string): Promise<void> => {
  const count = failureCounts.get(address) ?? 0;
  try {
    await loadCode(count ? `${address}?${count}` : address);
  } catch (error) {
    failureCounts.set(address, count + 1);
    throw error;
  }
};

/** Of each module that import() loads the file, or the files: its own, and what it shares with others. */
type Files = Readonly<Record<number, string | readonly string[]>>;

interface BundlerRequire {
  importAll: (id: number) => unknown;
}

/**
 * What import() does in browsers (see metro.config.js). A module runs once all its files are there (see
 * scripts/splitWebBundle.js): the bundler keeps for good what fails before.
 */
module.exports = async (id: number, files: Files | null): Promise<unknown> => {
  await Promise.all([files?.[id] ?? []].flat().map(loadFile));
  return (require as unknown as BundlerRequire).importAll(id);
};
