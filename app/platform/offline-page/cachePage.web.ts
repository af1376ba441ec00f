import { withTimeout } from '#/platform/withTimeout';

const PAGE = '/';
const CODE = '/_expo/';
/** The page's own files. What the airline answers is never kept here. */
const FILES = [CODE, '/assets/', '/fonts/'];

/** How long a server may say nothing, and how long a newer page may take to come, in milliseconds. */
const RESPONSE_TIMEOUT_MS = 5000;
const UPDATE_TIMEOUT_MS = 30_000;

/** The files that this page has loaded until now. */
const listFiles = (): string[] => {
  const loaded = performance.getEntriesByType('resource').map(({ name }) => new URL(name));
  const paths = loaded.flatMap(({ origin, pathname }) =>
    origin === window.location.origin ? pathname : [],
  );
  return [...new Set(paths)].filter((path) => FILES.some((folder) => path.startsWith(folder)));
};

/** The names of the files that a page starts with. Other code has other names, and other pages have none. */
const getVersion = (page: Document): string[] =>
  [...page.querySelectorAll(`script[defer][src^="${CODE}"]`)].map((file) =>
    file.getAttribute('src')!,
  );

/** The page as its server has it now. */
const fetchPage = async () => {
  const answer = await withTimeout(fetch(PAGE), RESPONSE_TIMEOUT_MS);
  if (!answer.ok) throw new Error(`The page answers ${answer.status}`);
  const text = await answer.clone().text();
  const version = getVersion(new DOMParser().parseFromString(text, 'text/html'));
  // A network's sign-in page comes with a good status, too.
  if (version.length === 0) throw new Error('Something else answers for the page');
  const isNewer = version.join() !== getVersion(document).join();
  return { answer, version, isNewer };
};

/** Keeps what stands under this name. Whatever else a network may answer in its place is a web page. */
const cacheFile = async (cache: Cache, file: string, options?: RequestInit): Promise<void> => {
  const answer = await fetch(file, options);
  const isFile = answer.ok && !answer.headers.get('Content-Type')?.startsWith('text/html');
  if (!isFile) throw new Error(`${file} answers ${answer.status}`);
  await cache.put(file, answer);
};

/** Keeps this page's files, code first: the rest may fail. */
const cacheLoadedFiles = async (cache: Cache): Promise<void> => {
  const kept = (await cache.keys()).map(({ url }) => new URL(url).pathname);
  const missing = listFiles().filter((file) => !kept.includes(file));
  const code = missing.filter((file) => file.startsWith(CODE));
  await Promise.all(code.map((file) => cacheFile(cache, file)));
  await Promise.allSettled(
    missing
      .filter((file) => !file.startsWith(CODE))
      // The page has just loaded them.
      .map((file) => cacheFile(cache, file, { cache: 'force-cache' })),
  );
};

const withoutHash = (file: string): string => file.replace(/-[0-9a-f]{32}/, '');

/** Keeps of a newer version's code what this page has loaded of its own. Each file names those that it loads. */
const cacheNewerFiles = async (cache: Cache, version: readonly string[]): Promise<void> => {
  const own = new Set(listFiles().map(withoutHash));
  const files = new Set(version);
  for (const file of files) {
    if (!(await cache.match(file))) await cacheFile(cache, file);
    const text = await (await cache.match(file))!.text();
    for (const [name] of text.matchAll(/\/_expo\/static\/js\/web\/[\w.-]+\.js/g)) {
      if (own.has(withoutHash(name))) files.add(name);
    }
  }
};

/**
 * Keeps the page and all files that it has loaded, and hands them to public/offline.js, which opens them when
 * the server does not answer soon. Of a newer page, which has come out meanwhile, it keeps the same: that one opens
 * next, however slow the network is.
 */
export const cachePage = async (): Promise<void> => {
  if (!navigator.serviceWorker) return;
  // A page that follows each change is not kept, nor does a build that was kept at this address stand in for it.
  if (__DEV__) return void (await (await navigator.serviceWorker.getRegistration())?.unregister());
  const { answer, version, isNewer } = await fetchPage();
  const cache = await caches.open(version.join());
  await (isNewer ? cacheNewerFiles(cache, version) : cacheLoadedFiles(cache));
  // The page comes last, and an older one goes only then: what opens is whole at any moment.
  await cache.put(PAGE, answer);
  const own = getVersion(document).join();
  const older = (await caches.keys()).filter((name) => ![own, version.join()].includes(name));
  await Promise.all(older.map((name) => caches.delete(name)));
  await navigator.serviceWorker.register('/offline.js');
};

/** Opens the newer page, if one has come out, once `keepWork` is done. Answers whether it does. */
export const reloadIfUpdated = async (keepWork: () => Promise<void>): Promise<boolean> => {
  if (__DEV__) return false;
  const { isNewer } = await fetchPage();
  if (!isNewer) return false;
  // Where the network is slow, the kept page opens: by then it is the newer one.
  await withTimeout(cachePage(), UPDATE_TIMEOUT_MS).catch(() => {});
  await keepWork();
  window.location.reload();
  return true;
};
