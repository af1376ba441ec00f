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

/** The texts that `encrypt` makes begin like this, so a typed password can be told from them. */
export const isCipherText = (text: string): boolean => text.startsWith('U2FsdGVkX1');

let keyMaterial: Promise<Uint8Array> | undefined;

async function makeKeyMaterial(): Promise<Uint8Array> {
  const created = toBase64(Crypto.getRandomBytes(KEY_LENGTH));
  await secrets.setSecret(KEY_NAME, created).catch((error) => {
    // It serves as long as the app runs, so that the member can sign in all the same.
    console.warn('The device keeps no key for passwords.', error);
  });
  return toBytes(created);
}

/** Made on this device when first needed; it never leaves the protected storage. */
const getKeyMaterial = () =>
  (keyMaterial ??= secrets.getSecret(KEY_NAME).then(
    (held) => (held ? toBytes(held) : makeKeyMaterial()),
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

/** The key and the start block that OpenSSL derives from a passphrase and a salt. */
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

/** The text as it may be kept: unreadable without this device's key, and different every time. */
export async function encrypt(text: string): Promise<string> {
  const salt = Crypto.getRandomBytes(SALT_LENGTH);
  // A key that cannot be read now served only the password that this one replaces.
  const material = await getKeyMaterial().catch(() => (keyMaterial ??= makeKeyMaterial()));
  const cipher = createCipher(await loadAlgorithms(), salt, material);
  return toBase64(Uint8Array.from([...toBytes(HEADER), ...salt, ...cipher.encrypt(toBytes(text))]));
}

/**
 * The kept text in the clear; the empty text for anything that this device did not encrypt. Rejects while the device
 * cannot read its key, or lacks the code for it.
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
