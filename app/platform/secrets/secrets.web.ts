import { runInTable } from '#/platform/storage/database.web';

import type { SecretStorage } from '.';

const KEY_ENTRY = 'key';

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const read = <Value>(name: string) =>
  runInTable<Value>('secrets', 'readonly', (table) => table.get(name));

/** The page can use this key but never read it, so a copied database cannot be decrypted. */
const getKey = async (): Promise<CryptoKey> => {
  const existingKey = await read<CryptoKey | undefined>(KEY_ENTRY);
  if (existingKey) return existingKey;
  const created = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Two secrets may be stored for the first time at once, even in two tabs. `add` fails for the second
  // key, so that both use the first one.
  await runInTable('secrets', 'readwrite', (table) => table.add(created, KEY_ENTRY)).catch(
    () => undefined,
  );
  const storedKey = await read<CryptoKey | undefined>(KEY_ENTRY);
  if (!storedKey) throw new Error('The browser keeps no key');
  return storedKey;
};

export const secrets: SecretStorage = {
  getSecret: async (name) => {
    const sealed = await read<Sealed | undefined>(`secret:${name}`);
    if (!sealed) return null;
    const key = await getKey();
    const decryption = crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, key, sealed.data);
    return decryption.then(
      (decrypted) => new TextDecoder().decode(decrypted),
      () => null,
    );
  },

  setSecret: async (name, value) => {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await getKey(),
      new TextEncoder().encode(value),
    );
    await runInTable('secrets', 'readwrite', (table) => table.put({ iv, data }, `secret:${name}`));
  },

  removeSecret: async (name) => {
    await runInTable('secrets', 'readwrite', (table) => table.delete(`secret:${name}`));
  },

  removePreviousInstall: async () => undefined,
};
