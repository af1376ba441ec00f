/** A text that this tab alone keeps, also over a reload. Browsers that keep nothing for a page have none. */
export const tabEntry = (name: string) => ({
  write: (text: string): void => {
    try {
      sessionStorage.setItem(name, text);
    } catch {
      // The app works without.
    }
  },
  take: (): string | null => {
    try {
      const text = sessionStorage.getItem(name);
      sessionStorage.removeItem(name);
      return text;
    } catch {
      return null;
    }
  },
});
