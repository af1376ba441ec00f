type LoadFile = (address: string | readonly string[]) => Promise<void>;

declare global {
  // eslint-disable-next-line no-var -- only "var" declares a property of the global object
  var __loadBundleAsync: LoadFile;
}

/**
 * Lets import() load code that lies in two files: what a screen shares with others (see
 * scripts/pageFiles.js), and then the screen's own.
 */
export const loadSharedFileFirst = (): void => {
  const load = globalThis.__loadBundleAsync;
  globalThis.__loadBundleAsync = async (addresses) => {
    for (const address of [addresses].flat()) await load(address);
  };
};

/** Settles when all code of the start is there: the page runs what comes first by itself. */
export const wholeStart = new Promise<void>((resolve) => {
  document.addEventListener('DOMContentLoaded', () => resolve(), { once: true });
});
