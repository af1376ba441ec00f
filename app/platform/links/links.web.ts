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

const firstLink = readLink(window.location.href);
// Followed once: a reload or a step back is no new wish to go there.
if (firstLink) history.replaceState(history.state, '', window.location.pathname);

/** The link that opened the app, if one did. */
export const getFirstLink = async (): Promise<string | null> => firstLink;

/** Hears of links that are followed while the app runs. */
export const onLink = (follow: (url: string) => void): void => {
  window.addEventListener('hashchange', ({ newURL }) => {
    const link = readLink(newURL);
    if (link) follow(link);
  });
};
