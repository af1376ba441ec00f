/**
 * Keeps a text in the tab's session storage until it is first read. Storage errors count as no
 * text.
 */
export const createSessionEntry = (name: string) => ({
  write: (text: string): void => {
    try {
      sessionStorage.setItem(name, text);
    } catch {}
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
