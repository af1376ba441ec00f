/**
 * Resolves when all startup scripts have run. The first one already renders while the others load.
 */
export const waitForAppCode = (): Promise<void> =>
  new Promise((resolve) => {
    document.addEventListener('DOMContentLoaded', () => resolve(), { once: true });
  });
