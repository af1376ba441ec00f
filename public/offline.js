// Opens the app when its server does not answer. The browser runs this beside the page, which has kept what is
// needed (app/platform/offline-page) and asks for nothing of the airline here.

/** How long the server may take before the kept page opens, in milliseconds. */
const LONGEST_WAIT = 2000;

/** A name that follows from the contents never stands for anything else. */
const isFinal = (path) => /^\/(_expo|assets)\//.test(path);

const openKeptFirst = async (request) => (await caches.match(request)) ?? fetch(request);

const openNewFirst = async (request, name) => {
  const kept = await caches.match(name);
  if (!kept) return fetch(request);
  const wait = new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT, kept));
  const answer = fetch(request).then(
    (found) => (found.status < 500 ? found : kept),
    () => kept,
  );
  return Promise.race([answer, wait]);
};

addEventListener('install', () => skipWaiting());

addEventListener('fetch', (event) => {
  const { request } = event;
  const { origin, pathname } = new URL(request.url);
  if (origin !== location.origin) return;
  if (request.mode === 'navigate') event.respondWith(openNewFirst(request, '/'));
  else if (isFinal(pathname)) event.respondWith(openKeptFirst(request));
  else if (pathname.startsWith('/fonts/')) event.respondWith(openNewFirst(request, request));
});
