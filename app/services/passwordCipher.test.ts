import { decrypt, encrypt } from './passwordCipher';

jest.mock('#/platform/secrets', () => jest.requireActual('./secretsTestUtils'));

it.each(['', 'S3creto!', 'contraseña 😀 con más de dieciséis letras'])(
  'reads back %j',
  async (text) => {
    expect(await decrypt(await encrypt(text))).toBe(text);
  },
);

it('writes the same text differently every time, in the salted form', async () => {
  const [first, second] = [await encrypt('S3creto!'), await encrypt('S3creto!')];
  expect(first).not.toBe(second);
  expect(first).toMatch(/^U2FsdGVkX1/);
});

it('opens nothing but its own texts', async () => {
  const kept = await encrypt('S3creto!');
  expect(await decrypt('S3creto!')).toBe('');
  expect(await decrypt(`${kept.slice(0, 30)}????`)).toBe('');

  // The next start of the app finds no key.
  jest.resetModules();
  const next = await import('./passwordCipher');
  expect(await next.decrypt(kept)).not.toBe('S3creto!');
});

it('reads back what it wrote where the device keeps no secrets', async () => {
  jest.resetModules();
  jest.spyOn(console, 'warn').mockImplementation();
  const { secrets } = await import('#/platform/secrets');
  jest.spyOn(secrets, 'setSecret').mockRejectedValue(new Error('blocked'));
  const refused = await import('./passwordCipher');
  expect(await refused.decrypt(await refused.encrypt('S3creto!'))).toBe('S3creto!');
});

it('takes no password for an unreadable one while its own code is missing', async () => {
  const kept = await encrypt('S3creto!');
  jest.resetModules();
  jest.doMock('@noble/hashes/legacy.js', () => {
    throw new Error('lost');
  });
  const next = await import('./passwordCipher');
  await expect(next.decrypt(kept)).rejects.toThrow('lost');
});
