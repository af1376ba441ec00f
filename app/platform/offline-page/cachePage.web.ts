import { withTimeout } from '#/platform/withTimeout';

const PAGE_PATH = '/';
const CODE_PATH = '/_expo/';
/** The responses of the airline's server are never cached. */
const CACHED_PATHS = [CODE_PATH, '/assets/', '/fonts/'];

const RESPONSE_TIMEOUT_MS = 5000;
const UPDATE_TIMEOUT_MS = 30_000;

const listLoadedFiles = (): string[] => {
  const loaded = performance.getEntriesByType('resource').map(({ name }) => new URL(name));
  const paths = loaded.flatMap(({ origin, pathname }) =>
    origin === window.location.origin ? pathname : [],
  );
  return [...new Set(paths)].filter((path) =>
    CACHED_PATHS.some((folder) => path.startsWith(folder)),
  );
};

/**
 * Returns the scripts of a page. Their names contain a hash, so they differ between versions. Other
 * pages have none.
 */
const getVersion = (page: Document): string[] =>
  [...page.querySelectorAll(`script[defer][src^="${CODE_PATH}"]`)].map((file) =>
    file.getAttribute('src')!,
  );

const fetchPage = async () => {
  const response = await withTimeout(fetch(PAGE_PATH), RESPONSE_TIMEOUT_MS);
  if (!response.ok) throw new Error(`The page answers ${response.status}`);
  const text = await response.clone().text();
  const version = getVersion(new DOMParser().parseFromString(text, 'text/html'));
  // A network's sign-in page has status 200, too.
  if (version.length === 0) throw new Error('Something else answers for the page');
  const isNewer = version.join() !== getVersion(document).join();
  return { response, version, isNewer };
};

const cacheFile = async (cache: Cache, file: string, options?: RequestInit): Promise<void> => {
  const response = await fetch(file, options);
  const isFile = response.ok && !response.headers.get('Content-Type')?.startsWith('text/html');
  if (!isFile) throw new Error(`${file} answers ${response.status}`);
  await cache.put(file, response);
};

const cacheLoadedFiles = async (cache: Cache): Promise<void> => {
  const cachedPaths = (await cache.keys()).map(({ url }) => new URL(url).pathname);
  const missing = listLoadedFiles().filter((file) => !cachedPaths.includes(file));
  const code = missing.filter((file) => file.startsWith(CODE_PATH));
  await Promise.all(code.map((file) => cacheFile(cache, file)));
  await Promise.allSettled(
    missing
      .filter((file) => !file.startsWith(CODE_PATH))
      .map((file) => cacheFile(cache, file, { cache: 'force-cache' })),
  );
};

const withoutHash = (file: string): string => file.replace(/-[0-9a-f]{32}/, '');

/**
 * Caches those parts of a newer version that this page has loaded in its own version. Each script
 * contains the names of the scripts that it loads.
 */
const cacheNewerFiles = async (cache: Cache, version: readonly string[]): Promise<void> => {
  const loadedFiles = new Set(listLoadedFiles().map(withoutHash));
  const files = new Set(version);
  for (const file of files) {
    if (!(await cache.match(file))) await cacheFile(cache, file);
    const text = await (await cache.match(file))!.text();
    for (const [name] of text.matchAll(/\/_expo\/static\/js\/web\/[\w.-]+\.js/g)) {
      if (loadedFiles.has(withoutHash(name))) files.add(name);
    }
  }
};

/**
 * Caches the page and all files that it has loaded. `public/offline.js` opens them when the server
 * does not respond soon. If a newer version of the page has been released, that is cached instead,
 * so that it opens next, even on a slow network.
 */
export const cachePage = async (): Promise<void> => {
  if (!navigator.serviceWorker) return;
  // The development page must not be cached. A build that was cached for the same URL must not
  // replace it, either.
  if (__DEV__) return void (await (await navigator.serviceWorker.getRegistration())?.unregister());
  const { response, version, isNewer } = await fetchPage();
  const cache = await caches.open(version.join());
  await (isNewer ? cacheNewerFiles(cache, version) : cacheLoadedFiles(cache));
  // Add the page after its files, and delete older versions last. This way the cache always has a
  // complete version.
  await cache.put(PAGE_PATH, response);
  const currentVersion = getVersion(document).join();
  const olderCaches = (await caches.keys()).filter(
    (name) => ![currentVersion, version.join()].includes(name),
  );
  await Promise.all(olderCaches.map((name) => caches.delete(name)));
  await navigator.serviceWorker.register('/offline.js');
};

/**
 * Reloads the page if a newer version has been released, after `saveWork` has resolved. Resolves
 * with false if there is none.
 */
export const reloadIfUpdated = async (saveWork: () => Promise<void>): Promise<boolean> => {
  if (__DEV__) return false;
  const { isNewer } = await fetchPage();
  if (!isNewer) return false;
  // On a slow network the cached page opens, which has to be the newer one by then.
  await withTimeout(cachePage(), UPDATE_TIMEOUT_MS).catch(() => {});
  await saveWork();
  window.location.reload();
  return true;
};
