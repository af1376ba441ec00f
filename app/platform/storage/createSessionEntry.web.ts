/** A text that this tab alone keeps, also over a reload. Browsers that keep nothing for a page have none. */
export const createSessionEntry = (name: string) => ({
  write: (text: string): void => {
    try {
      sessionStorage.setItem(name, text);
    } catch {
      // The app works without.
    }
  },
  consume: (): string | null => {
    try {
      const text = sessionStorage.getItem(name);
      sessionStorage.removeItem(name);
      return text;
    } catch {
      return null;
    }
  },
});
