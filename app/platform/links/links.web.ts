import { tab } from '#/platform/phone-frame/tab.web';
import { createSessionEntry } from '#/platform/storage/createSessionEntry.web';

// A browser hands no app links on, so they stand behind the page's own address: /#norvane://my_trips

const decode = (text: string): string => {
  try {
    return decodeURIComponent(text);
  } catch {
    // Somebody has written the link by hand.
    return text;
  }
};

const readLink = (address: string): string | null => {
  const link = decode(new URL(address).hash.slice(1));
  return /^(norvane|https?):\/\//.test(link) ? link : null;
};

/** A link that waits until somebody can be led there. */
const waiting = createSessionEntry('norvane.link');

/** Collects links from now on. What the answer is given follows the last one so far, and every later one. */
export const queueDeepLinks = (): ((follow: (url: string) => void) => Promise<void>) => {
  let follow = waiting.write;
  const firstLink = readLink(tab.location.href);
  if (firstLink) {
    follow(firstLink);
    // Followed once: a reload or a step back is no new wish to go there.
    tab.history.replaceState(tab.history.state, '', tab.location.pathname);
  }
  // The address may have been left again by now: the app keeps no entry of it for Back.
  tab.addEventListener('hashchange', ({ newURL }) => {
    const link = readLink(newURL);
    if (link) follow(link);
  });
  return async (follower) => {
    follow = follower;
    const link = waiting.consume();
    if (link) follower(link);
  };
};
