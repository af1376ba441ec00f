import { tabEntry } from '#/platform/storage/tabEntry.web';

// A browser hands no app links on, so they stand behind the page's own address: /#norvane://my_trips

const decode = (text: string): string => {
  try {
    return decodeURIComponent(text);
  } catch {
    // Somebody has written the link by hand.
    return text;
  }
};

/** The link in the page's address. It is taken out: a reload or a step back is no new wish to go there. */
const takeLink = (): string | null => {
  const link = decode(window.location.hash.slice(1));
  if (!/^(norvane|https?):\/\//.test(link)) return null;
  history.replaceState(history.state, '', window.location.pathname);
  return link;
};

/** A link that waits until somebody can be led there. */
const waiting = tabEntry('norvane.link');

/** Collects links from now on. What the answer is given follows the last one so far, and every later one. */
export const collectLinks = (): ((follow: (url: string) => void) => Promise<void>) => {
  let follow = waiting.write;
  const hear = () => {
    const link = takeLink();
    if (link) follow(link);
  };
  hear();
  window.addEventListener('hashchange', hear);
  return async (follower) => {
    follow = follower;
    const link = waiting.take();
    if (link) follower(link);
  };
};
