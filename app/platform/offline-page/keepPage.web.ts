const PAGE = '/';
const CODE = '/_expo/';
/** The page's own files. What the airline answers is never kept here. */
const FILES = [CODE, '/assets/', '/fonts/'];

/** The files that this page has loaded until now. */
const listFiles = (): string[] => {
  const loaded = performance.getEntriesByType('resource').map(({ name }) => new URL(name));
  const paths = loaded.flatMap(({ origin, pathname }) =>
    origin === window.location.origin ? pathname : [],
  );
  return [...new Set(paths)].filter((path) => FILES.some((folder) => path.startsWith(folder)));
};

/** The names of the files that the app starts with. Other code has other names. */
const getVersion = (): string[] =>
  [...document.querySelectorAll('script[defer]')].map((file) => file.getAttribute('src')!);

/**
 * Keeps the page and all files that it has loaded, and hands them to public/offline.js, which opens them when
 * the server does not answer.
 */
export const keepPage = async (): Promise<void> => {
  if (__DEV__ || !navigator.serviceWorker || !navigator.onLine) return;
  const page = await fetch(PAGE);
  const version = getVersion();
  const text = await page.clone().text();
  // A newer page, which has come out meanwhile, keeps itself when it runs.
  if (!version.every((file) => text.includes(file))) return;

  const cache = await caches.open(version.join());
  const kept = (await cache.keys()).map(({ url }) => new URL(url).pathname);
  const missing = listFiles().filter((file) => !kept.includes(file));
  await cache.addAll(missing.filter((file) => file.startsWith(CODE)));
  await Promise.allSettled(
    missing.filter((file) => !file.startsWith(CODE)).map((file) => cache.add(file)),
  );
  // The page comes last, and an older one goes only then: what opens is whole at any moment.
  await cache.put(PAGE, page);
  const older = (await caches.keys()).filter((name) => name !== version.join());
  await Promise.all(older.map((name) => caches.delete(name)));
  await navigator.serviceWorker.register('/offline.js');
};
