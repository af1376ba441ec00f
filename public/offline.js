// The service worker. Opens the app when its server does not respond, from the files that
// app/platform/offline-page has cached. It does not handle requests to the airline.

/** If the server takes longer, the cached page opens. */
const RESPONSE_TIMEOUT_MS = 150;

/**
 * The names of these files contain a hash of the contents, so a cached copy is never out of date.
 */
const isImmutable = (path) => /^\/(_expo|assets)\//.test(path);

/** Begins with the newest cache, because a new version is cached before the old one is deleted. */
const findCached = async (request) => {
  for (const name of (await caches.keys()).reverse()) {
    const cached = await (await caches.open(name)).match(request);
    if (cached) return cached;
  }
};

const addToCache = async (request, file) => {
  const name = (await caches.keys()).at(-1);
  if (name) await (await caches.open(name)).put(request, file);
};

const isWebPage = ({ headers }) => headers.get('Content-Type')?.startsWith('text/html');

/**
 * Files that are not cached yet, such as an image on a boarding pass, are cached when they load.
 */
const respondFromCache = async (request) => {
  // A retry has a query after the name.
  const cached = await caches.match(request, { ignoreSearch: true });
  if (cached) return cached;
  const response = await fetch(request);
  if (response.ok && !isWebPage(response)) addToCache(request, response.clone()).catch(() => {});
  return response;
};

/**
 * The sign-in page of a public network has a successful status, too. The app's own page contains
 * the splash screen.
 */
const isFromApp = async (response) =>
  response.status < 500 &&
  (!isWebPage(response) || (await response.clone().text()).includes('id="splash"'));

const respondFromServer = async (request, name) => {
  const cached = await findCached(name);
  if (!cached) return fetch(request);
  const timeout = new Promise((resolve) => setTimeout(resolve, RESPONSE_TIMEOUT_MS, cached));
  const response = fetch(request).then(
    async (serverResponse) => ((await isFromApp(serverResponse)) ? serverResponse : cached),
    () => cached,
  );
  return Promise.race([response, timeout]);
};

/** On phones, browsers leave it to the service worker to handle a press on a notification. */
const showApp = async () => {
  const [page] = await clients.matchAll({ type: 'window' });
  return page ? page.focus() : clients.openWindow('/');
};

addEventListener('install', () => skipWaiting());
addEventListener('activate', (event) => event.waitUntil(clients.claim()));

addEventListener('fetch', (event) => {
  const { request } = event;
  const { origin, pathname } = new URL(request.url);
  if (origin !== location.origin) return;
  if (request.mode === 'navigate') event.respondWith(respondFromServer(request, '/'));
  else if (isImmutable(pathname)) event.respondWith(respondFromCache(request));
  else if (pathname.startsWith('/fonts/')) event.respondWith(respondFromServer(request, request));
});

addEventListener('notificationclick', (event) => {
  event.notification.close();
  event.waitUntil(showApp());
});
