import { withTimeout } from '#/platform/withTimeout';

declare global {
  // eslint-disable-next-line no-var -- only "var" declares a property of the global object
  var __loadBundleAsync: (url: string) => Promise<void>;
}

/**
 * Enough for the largest file on a slow connection. In development, the bundler builds the file
 * first, which can take minutes on a busy computer.
 */
const LOAD_TIMEOUT_MS = __DEV__ ? 300_000 : 20_000;

const failureCounts = new Map<string, number>();

/**
 * Also rejects if the network responds with something else, such as its sign-in page, which fails
 * to run as code.
 */
const loadCode = async (url: string): Promise<void> => {
  let isCode = true;
  const handleError = ({ filename }: ErrorEvent) => {
    if (filename.endsWith(url)) isCode = false;
  };
  window.addEventListener('error', handleError);
  try {
    await withTimeout(globalThis.__loadBundleAsync(url), LOAD_TIMEOUT_MS);
  } finally {
    window.removeEventListener('error', handleError);
  }
  if (!isCode) throw new Error(`${url} is no code`);
};

/**
 * After a failure, the next attempt uses another URL, because browsers request the same one only
 * once.
 */
const loadFile = async (url: string): Promise<void> => {
  const count = failureCounts.get(url) ?? 0;
  try {
    await loadCode(count ? `${url}?${count}` : url);
  } catch (error) {
    failureCounts.set(url, count + 1);
    throw error;
  }
};

type Files = Readonly<Record<number, string | readonly string[]>>;

interface BundlerRequire {
  importAll: (id: number) => unknown;
}

/**
 * Replaces `import()` in browsers, see `metro.config.js`. Runs a module only after all its files
 * have loaded, see `scripts/splitWebBundle.js`: the bundler never runs a module again that has
 * failed.
 */
module.exports = async (id: number, files: Files | null): Promise<unknown> => {
  await Promise.all([files?.[id] ?? []].flat().map(loadFile));
  return (require as unknown as BundlerRequire).importAll(id);
};
