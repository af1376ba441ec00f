import { withTimeLimit } from '#/platform/time-limit';

type LoadFile = (address: string | readonly string[]) => Promise<void>;

declare global {
  // eslint-disable-next-line no-var -- only "var" declares a property of the global object
  var __loadBundleAsync: LoadFile;
}

/** Longer than the largest file takes on a poor connection, in milliseconds. */
const LONGEST_WAIT = 20_000;

/** How often a file has not come. */
const losses = new Map<string, number>();

/** Also fails when something else comes under the file's name, such as a network's sign-in page, which does not run. */
const loadCode = async (load: LoadFile, address: string): Promise<void> => {
  let isCode = true;
  const listen = ({ filename }: ErrorEvent) => {
    if (filename.endsWith(address)) isCode = false;
  };
  window.addEventListener('error', listen);
  try {
    await withTimeLimit(load(address), LONGEST_WAIT);
  } finally {
    window.removeEventListener('error', listen);
  }
  if (!isCode) throw new Error(`${address} is no code`);
};

/** Gives up what does not come. The next try has another address: browsers ask for the same one only once. */
const loadInTime = async (load: LoadFile, address: string): Promise<void> => {
  const count = losses.get(address) ?? 0;
  try {
    await loadCode(load, count ? `${address}?${count}` : address);
  } catch (error) {
    losses.set(address, count + 1);
    throw error;
  }
};

/**
 * Lets import() load code that lies in several files: a screen's own, and what it shares with others (see
 * scripts/pageFiles.js). Nothing in them runs before all are there.
 */
export const loadSharedFiles = (): void => {
  const load = globalThis.__loadBundleAsync;
  globalThis.__loadBundleAsync = async (addresses) => {
    await Promise.all([addresses].flat().map((address) => loadInTime(load, address)));
  };
};

/** Settles when all code of the start is there: the page runs what comes first by itself. */
export const wholeStart = new Promise<void>((resolve) => {
  document.addEventListener('DOMContentLoaded', () => resolve(), { once: true });
});
