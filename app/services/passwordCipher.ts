import * as Crypto from 'expo-crypto';

import { secrets } from '#/platform/secrets';

// OpenSSL's salted text form: Base64 of "Salted__", eight bytes of salt and the cipher blocks.
const HEADER = 'Salted__';
const SALT_LENGTH = 8;
const KEY_LENGTH = 32;
const IV_LENGTH = 16;
const KEY_NAME = 'rememberedPasswordKey';

const toBytes = (text: string) => new TextEncoder().encode(text);
const toBase64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes));
const fromBase64 = (text: string) => Uint8Array.from(atob(text), (byte) => byte.charCodeAt(0));

/**
 * Encrypted texts begin like this, so they can be told apart from a password that the user has
 * entered.
 */
export const isCipherText = (text: string): boolean => text.startsWith('U2FsdGVkX1');

let keyMaterial: Promise<Uint8Array> | undefined;

async function createKeyMaterial(): Promise<Uint8Array> {
  const key = toBase64(Crypto.getRandomBytes(KEY_LENGTH));
  await secrets.setSecret(KEY_NAME, key).catch((error) => {
    // The key is valid until the app is closed, so that the member can sign in all the same.
    console.warn('The device keeps no key for passwords.', error);
  });
  return toBytes(key);
}

const getKeyMaterial = () =>
  (keyMaterial ??= secrets.getSecret(KEY_NAME).then(
    (storedKey) => (storedKey ? toBytes(storedKey) : createKeyMaterial()),
    (error: unknown) => {
      keyMaterial = undefined;
      throw error;
    },
  ));

const loadAlgorithms = () =>
  Promise.all([
    import('@noble/ciphers/aes.js'),
    import('@noble/hashes/legacy.js'),
    import('@noble/hashes/utils.js'),
  ]);
type Algorithms = Awaited<ReturnType<typeof loadAlgorithms>>;

/** Derives the key and the initialization vector from a passphrase and a salt, as OpenSSL does. */
function createCipher(
  [{ cbc }, { md5 }, { concatBytes }]: Algorithms,
  salt: Uint8Array,
  material: Uint8Array,
) {
  let block: Uint8Array = new Uint8Array();
  let derived: Uint8Array = new Uint8Array();
  while (derived.length < KEY_LENGTH + IV_LENGTH) {
    block = md5(concatBytes(block, material, salt));
    derived = concatBytes(derived, block);
  }
  return cbc(derived.slice(0, KEY_LENGTH), derived.slice(KEY_LENGTH));
}

export async function encrypt(text: string): Promise<string> {
  const salt = Crypto.getRandomBytes(SALT_LENGTH);
  // A key that cannot be read may be replaced: it only protected the password that is being
  // replaced, too.
  const material = await getKeyMaterial().catch(() => (keyMaterial ??= createKeyMaterial()));
  const cipher = createCipher(await loadAlgorithms(), salt, material);
  return toBase64(Uint8Array.from([...toBytes(HEADER), ...salt, ...cipher.encrypt(toBytes(text))]));
}

/**
 * Returns an empty text for anything that this device has not encrypted. Rejects if the key or the
 * code for it cannot be loaded.
 */
export async function decrypt(text: string): Promise<string> {
  if (!isCipherText(text)) return '';
  const material = await getKeyMaterial();
  const algorithms = await loadAlgorithms();
  try {
    const bytes = fromBase64(text);
    const salt = bytes.slice(HEADER.length, HEADER.length + SALT_LENGTH);
    const cipher = createCipher(algorithms, salt, material);
    return new TextDecoder('utf-8', { fatal: true }).decode(
      cipher.decrypt(bytes.slice(HEADER.length + SALT_LENGTH)),
    );
  } catch {
    return '';
  }
}
