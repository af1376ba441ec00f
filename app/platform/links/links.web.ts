// A browser hands no app links on, so they stand behind the page's own address: /#norvane://my_trips

const readLink = (): string | null => {
  const link = decodeURIComponent(window.location.hash.slice(1));
  return link.startsWith('norvane://') ? link : null;
};

/** The link that opened the app, if one did. */
export const getFirstLink = async (): Promise<string | null> => readLink();

/** Hears of links that are followed while the app runs. */
export const onLink = (follow: (url: string) => void): void => {
  window.addEventListener('hashchange', () => {
    const link = readLink();
    if (link) follow(link);
  });
};
