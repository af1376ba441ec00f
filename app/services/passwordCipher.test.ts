import { decrypt, encrypt } from './passwordCipher';

it.each(['', 'S3creto!', 'contraseña 😀 con más de dieciséis letras'])(
  'decrypts %j after encrypting it',
  async (text) => {
    expect(await decrypt(await encrypt(text))).toBe(text);
  },
);

it('encrypts the same text differently each time, in the salted format', async () => {
  const [first, second] = [await encrypt('S3creto!'), await encrypt('S3creto!')];
  expect(first).not.toBe(second);
  expect(first).toMatch(/^U2FsdGVkX1/);
});

it('decrypts only texts that this device has encrypted', async () => {
  const cipherText = await encrypt('S3creto!');
  expect(await decrypt('S3creto!')).toBe('');
  expect(await decrypt(`${cipherText.slice(0, 30)}????`)).toBe('');

  // The next start of the app finds no key.
  jest.resetModules();
  const next = await import('./passwordCipher');
  expect(await next.decrypt(cipherText)).not.toBe('S3creto!');
});

it('still decrypts its own texts if the device cannot store the key', async () => {
  jest.resetModules();
  jest.spyOn(console, 'warn').mockImplementation();
  const { secrets } = await import('#/platform/secrets');
  jest.spyOn(secrets, 'setSecret').mockRejectedValue(new Error('blocked'));
  const cipher = await import('./passwordCipher');
  expect(await cipher.decrypt(await cipher.encrypt('S3creto!'))).toBe('S3creto!');
});

it('rejects if the code for decryption cannot be loaded, so that the saved password is not discarded', async () => {
  const cipherText = await encrypt('S3creto!');
  jest.resetModules();
  jest.doMock('@noble/hashes/legacy.js', () => {
    throw new Error('lost');
  });
  const next = await import('./passwordCipher');
  await expect(next.decrypt(cipherText)).rejects.toThrow('lost');
});
