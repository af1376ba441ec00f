import { runInTable } from '#/platform/storage/database.web';

import type { SecretStorage } from '.';

const KEY_ENTRY = 'key';

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const read = <Value>(name: string) =>
  runInTable<Value>('secrets', 'readonly', (table) => table.get(name));

/** The page can use this key but never read it, so a copied database opens nothing. */
const getKey = async (): Promise<CryptoKey> => {
  const held = await read<CryptoKey | undefined>(KEY_ENTRY);
  if (held) return held;
  const created = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Two secrets may be the first at the same time, in two windows even: only one key is taken.
  await runInTable('secrets', 'readwrite', (table) => table.add(created, KEY_ENTRY)).catch(
    () => undefined,
  );
  const kept = await read<CryptoKey | undefined>(KEY_ENTRY);
  if (!kept) throw new Error('The browser keeps no key');
  return kept;
};

export const secrets: SecretStorage = {
  getSecret: async (name) => {
    const sealed = await read<Sealed | undefined>(`secret:${name}`);
    if (!sealed) return null;
    const key = await getKey();
    const opening = crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, key, sealed.data);
    return opening.then(
      (opened) => new TextDecoder().decode(opened),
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

  // A browser removes them with all else that it keeps of the page.
  removePreviousInstall: async () => undefined,
};
