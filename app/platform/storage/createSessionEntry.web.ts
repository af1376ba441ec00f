/** Stores a text for this browser tab only. It survives a reload. */
export const createSessionEntry = (name: string) => ({
  write: (text: string): void => {
    try {
      sessionStorage.setItem(name, text);
    } catch {
      // Some browsers block storage. The app works without it.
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
