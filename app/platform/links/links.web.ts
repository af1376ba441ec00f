import { tab } from '#/platform/phone-frame/tab.web';
import { createSessionEntry } from '#/platform/storage/createSessionEntry.web';

// Browsers do not pass app links on, so a link follows the page's own URL: /#norvane://my_trips

const decode = (text: string): string => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

const readLink = (url: string): string | null => {
  const link = decode(new URL(url).hash.slice(1));
  return /^(norvane|https?):\/\//.test(link) ? link : null;
};

const pendingLink = createSessionEntry('norvane.link');

export const queueDeepLinks = (): ((handler: (url: string) => void) => Promise<void>) => {
  let handleLink = pendingLink.write;
  const firstLink = readLink(tab.location.href);
  if (firstLink) {
    handleLink(firstLink);
    // Remove the link from the URL, so that a reload or a step back does not open it again.
    tab.history.replaceState(tab.history.state, '', tab.location.pathname);
  }
  // Take the link from the event: the page may have left this URL again, as the app keeps no
  // history entry for it.
  tab.addEventListener('hashchange', ({ newURL }) => {
    const link = readLink(newURL);
    if (link) handleLink(link);
  });
  return async (handler) => {
    handleLink = handler;
    const link = pendingLink.consume();
    if (link) handler(link);
  };
};
