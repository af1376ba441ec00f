import { expect, type Page } from '@playwright/test';

export const readBrowserStorage = (page: Page): Promise<string> =>
  page.evaluate(async () => {
    const toPromise = <Result>(request: IDBRequest<Result>) =>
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
      const database = await toPromise(indexedDB.open(name!));
      for (const table of database.objectStoreNames) {
        const entries = database.transaction(table).objectStore(table);
        texts.push(
          toText(await toPromise(entries.getAllKeys())),
          toText(await toPromise(entries.getAll())),
        );
      }
      database.close();
    }
    return texts.join('\n');
  });

/** Waits until the phone has stored a remembered member with a trip and the encrypted password. */
export const waitForPersistedMember = async (page: Page, code: string): Promise<void> => {
  for (const part of [code, 'profile.password']) {
    await expect.poll(() => readBrowserStorage(page)).toContain(part);
  }
};
