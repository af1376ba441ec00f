/** Settles when all code of the start is there: the page runs what comes first by itself. */
export const waitForAppCode = (): Promise<void> =>
  new Promise((resolve) => {
    document.addEventListener('DOMContentLoaded', () => resolve(), { once: true });
  });
