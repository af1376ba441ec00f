import { withTimeout } from '#/platform/withTimeout';

const DATABASE = 'norvane';
/** Some browsers now and then leave a page without an answer. */
const OPEN_TIMEOUT_MS = 2000;
const TABLES = ['entries', 'secrets'] as const;
export type Table = (typeof TABLES)[number];

let database: Promise<IDBDatabase> | undefined;

const open = (): Promise<IDBDatabase> =>
  new Promise((resolve, reject) => {
    const request = indexedDB.open(DATABASE, 1);
    request.onupgradeneeded = () => TABLES.forEach((t) => request.result.createObjectStore(t));
    request.onsuccess = () => {
      // A browser may close the database by itself, for one when it clears old data.
      request.result.onclose = () => (database = undefined);
      resolve(request.result);
    };
    request.onerror = () => reject(request.error);
    request.onblocked = () => reject(new Error('The browser blocks its database'));
  });

const connect = (): Promise<IDBDatabase> => {
  database ??= withTimeout(open(), OPEN_TIMEOUT_MS).catch((error) => {
    database = undefined;
    throw error;
  });
  return database;
};

/** A connection may be gone behind the page's back, or never come about. Then a second one does. */
const beginTransaction = async (
  table: Table,
  mode: IDBTransactionMode,
): Promise<IDBTransaction> => {
  const connection = connect();
  try {
    return (await connection).transaction(table, mode);
  } catch {
    if (database === connection) database = undefined;
    return (await connect()).transaction(table, mode);
  }
};

/** Runs `work` in one transaction on `table` and answers its request's result once all is written. */
export const runInTable = async <Result>(
  table: Table,
  mode: IDBTransactionMode,
  work: (store: IDBObjectStore) => IDBRequest<Result> | void,
): Promise<Result | undefined> => {
  const transaction = await beginTransaction(table, mode);
  const request = work(transaction.objectStore(table));
  // Asked for in so many words, a write also ends well when the page is closed right now.
  if (mode === 'readwrite') transaction.commit();
  return new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve(request ? request.result : undefined);
    transaction.onabort = () => reject(transaction.error);
    transaction.onerror = () => reject(transaction.error);
  });
};
