import { inTable } from '#/platform/storage/database.web';

import type { SecretStorage } from '.';

const KEY_ENTRY = 'key';

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const read = <Value>(name: string) =>
  inTable<Value>('secrets', 'readonly', (table) => table.get(name));

/** The page can use this key but never read it, so a copied database opens nothing. */
const getKey = async (): Promise<CryptoKey> => {
  const held = await read<CryptoKey | undefined>(KEY_ENTRY);
  if (held) return held;
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  await inTable('secrets', 'readwrite', (table) => table.put(key, KEY_ENTRY));
  return key;
};

export const secrets: SecretStorage = {
  getSecret: async (name) => {
    try {
      const sealed = await read<Sealed | undefined>(`secret:${name}`);
      if (!sealed) return null;
      const opened = await crypto.subtle.decrypt(
        { name: 'AES-GCM', iv: sealed.iv },
        await getKey(),
        sealed.data,
      );
      return new TextDecoder().decode(opened);
    } catch {
      return null;
    }
  },

  setSecret: async (name, value) => {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await getKey(),
      new TextEncoder().encode(value),
    );
    await inTable('secrets', 'readwrite', (table) => table.put({ iv, data }, `secret:${name}`));
  },

  removeSecret: async (name) => {
    await inTable('secrets', 'readwrite', (table) => table.delete(`secret:${name}`));
  },
};
