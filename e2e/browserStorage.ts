import { expect, type Page } from '@playwright/test';

/** Everything that the page leaves in the browser, as one text. */
export const readBrowserStorage = (page: Page): Promise<string> =>
  page.evaluate(async () => {
    const settle = <Result>(request: IDBRequest<Result>) =>
      new Promise<Result>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    const toText = (value: unknown): string => {
      if (value instanceof ArrayBuffer) return String.fromCharCode(...new Uint8Array(value));
      if (typeof value !== 'object' || value === null) return String(value);
      return Object.values(value).map(toText).join();
    };
    const texts = [document.cookie, toText({ ...localStorage }), toText({ ...sessionStorage })];
    texts.push(JSON.stringify(history.state), ...(await caches.keys()));
    for (const { name } of await indexedDB.databases()) {
      const database = await settle(indexedDB.open(name!));
      for (const table of database.objectStoreNames) {
        const entries = database.transaction(table).objectStore(table);
        texts.push(
          toText(await settle(entries.getAllKeys())),
          toText(await settle(entries.getAll())),
        );
      }
      database.close();
    }
    return texts.join('\n');
  });

/** Waits until the page counts as open: a reload within its first second finds a closed browser, as the start before did. */
export const waitForTabRegistration = (page: Page) =>
  page.waitForFunction(() => sessionStorage.getItem('norvane.end') !== null);

/** Waits until the phone keeps a member whom it is to remember, with a trip of theirs and the sealed password. */
export const waitForPersistedMember = async (page: Page, code: string): Promise<void> => {
  for (const part of [code, 'profile.password']) {
    await expect.poll(() => readBrowserStorage(page)).toContain(part);
  }
};
