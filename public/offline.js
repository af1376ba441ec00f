// Opens the app when its server does not answer. The browser runs this beside the page, which has kept what is
// needed (app/platform/offline-page) and asks for nothing of the airline here.

/** How long the server may take before the kept page opens, in milliseconds. */
const LONGEST_WAIT = 150;

/** A name that follows from the contents never stands for anything else. */
const isFinal = (path) => /^\/(_expo|assets)\//.test(path);

/** A newer page is kept before the older one goes. */
const findKept = async (request) => {
  for (const name of (await caches.keys()).reverse()) {
    const kept = await (await caches.open(name)).match(request);
    if (kept) return kept;
  }
};

const keep = async (request, file) => {
  const name = (await caches.keys()).at(-1);
  if (name) await (await caches.open(name)).put(request, file);
};

const isWebPage = ({ headers }) => headers.get('Content-Type')?.startsWith('text/html');

/** What loads later than the page kept itself, such as a picture on a pass, is kept as it comes. */
const openKeptFirst = async (request) => {
  // A second try has a "?" behind the name.
  const kept = await caches.match(request, { ignoreSearch: true });
  if (kept) return kept;
  const found = await fetch(request);
  if (found.ok && !isWebPage(found)) keep(request, found.clone()).catch(() => {});
  return found;
};

/** A network's sign-in page comes with a good status, too. The app's own page has its splash. */
const isFromApp = async (found) =>
  found.status < 500 && (!isWebPage(found) || (await found.clone().text()).includes('id="splash"'));

const openNewFirst = async (request, name) => {
  const kept = await findKept(name);
  if (!kept) return fetch(request);
  const wait = new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT, kept));
  const answer = fetch(request).then(
    async (found) => ((await isFromApp(found)) ? found : kept),
    () => kept,
  );
  return Promise.race([answer, wait]);
};

/** Phones leave to this file what a press on a notification does. */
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
  if (request.mode === 'navigate') event.respondWith(openNewFirst(request, '/'));
  else if (isFinal(pathname)) event.respondWith(openKeptFirst(request));
  else if (pathname.startsWith('/fonts/')) event.respondWith(openNewFirst(request, request));
});

addEventListener('notificationclick', (event) => {
  event.notification.close();
  event.waitUntil(showApp());
});
