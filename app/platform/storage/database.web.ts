import { withTimeout } from '#/platform/withTimeout';

const DATABASE_NAME = 'norvane';
/** Some browsers occasionally never respond when a database is opened. */
const OPEN_TIMEOUT_MS = 2000;
const TABLES = ['entries', 'secrets'] as const;
export type Table = (typeof TABLES)[number];

let database: Promise<IDBDatabase> | undefined;

const open = (): Promise<IDBDatabase> =>
  new Promise((resolve, reject) => {
    const request = indexedDB.open(DATABASE_NAME, 1);
    request.onupgradeneeded = () => TABLES.forEach((t) => request.result.createObjectStore(t));
    request.onsuccess = () => {
      // Browsers may close the database by themselves, for example when they delete old data.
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

export const runInTable = async <Result>(
  table: Table,
  mode: IDBTransactionMode,
  work: (store: IDBObjectStore) => IDBRequest<Result> | void,
): Promise<Result | undefined> => {
  const transaction = await beginTransaction(table, mode);
  const request = work(transaction.objectStore(table));
  // With an explicit commit, the write also succeeds if the page is closed right now.
  if (mode === 'readwrite') transaction.commit();
  return new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve(request ? request.result : undefined);
    transaction.onabort = () => reject(transaction.error);
    transaction.onerror = () => reject(transaction.error);
  });
};
