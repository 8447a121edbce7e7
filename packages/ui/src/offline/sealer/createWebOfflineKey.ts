import type { WebKeySource } from './webSealer';

const STORE = 'keys';
const ENTRY = 'offline_v1';

const resultOf = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const endOf = (transaction: IDBTransaction) =>
  new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });

/**
 * For browser builds. Null where the browser can't keep a key; otherwise gives the key, made at the first call.
 * @public
 */
export function createWebOfflineKey(databaseName: string): WebKeySource | null {
  if (!globalThis.indexedDB) return null;
  return async () => {
    const opening = indexedDB.open(databaseName, 1);
    opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
    const database = await resultOf(opening);
    try {
      return (await keptKey(database.transaction(STORE))) ?? (await keepNewKey(database));
    } finally {
      database.close();
    }
  };
}

const keptKey = (transaction: IDBTransaction): Promise<CryptoKey | undefined> =>
  resultOf(transaction.objectStore(STORE).get(ENTRY));

async function keepNewKey(database: IDBDatabase): Promise<CryptoKey> {
  // The key can't be exported: a script in the page may use it, yet never take it away.
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  const transaction = database.transaction(STORE, 'readwrite');
  const end = endOf(transaction);
  // Another tab may have kept a key meanwhile.
  const other = await keptKey(transaction);
  if (!other) transaction.objectStore(STORE).put(key, ENTRY);
  await end;
  return other ?? key;
}
