/**
 * Runs the native secret storage against a map in place of the keychain. The map outlives a
 * simulated installation, as only the modules are reset.
 */
const mockKeychain = new Map<string, string>();
const mockCorrupt = 'corrupt';
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (name: string) => {
    if (mockKeychain.get(name) === mockCorrupt) throw new Error('Could not decrypt the value');
    return mockKeychain.get(name) ?? null;
  },
  setItemAsync: async (name: string, value: string) => void mockKeychain.set(name, value),
  deleteItemAsync: async (name: string) => void mockKeychain.delete(name),
}));

beforeEach(() => mockKeychain.clear());

/**
 * Loading the module again drops the list of names it holds in memory, as a restart does, while
 * the keychain keeps its entries.
 */
const install = () => {
  jest.resetModules();
  return jest.requireActual<typeof import('.')>('.').secrets;
};

test('a new installation removes the secrets of an earlier one, and keeps its own', async () => {
  const previous = install();
  await Promise.all(['token', 'ABORDA.papers', 'old'].map((name) => previous.setSecret(name, 'a')));
  await previous.removeSecret('old');
  await install().setSecret('ESCALA.papers', 'b');
  // These are token, ABORDA.papers, ESCALA.papers and the list of names.
  expect(mockKeychain.size).toBe(4);

  const secrets = install();
  // The removal is queued first, so the new token is listed and stored only after the old secrets
  // are gone.
  await Promise.all([secrets.removePreviousInstall(), secrets.setSecret('token', 'c')]);
  expect(await secrets.getSecret('token')).toBe('c');
  expect([...mockKeychain.keys()].sort()).toEqual(['names', 'token']);
});

test('reading fails for a secret that cannot be decrypted, and new secrets can still be stored', async () => {
  mockKeychain.set('names', mockCorrupt).set('token', mockCorrupt);
  const secrets = install();
  await expect(secrets.getSecret('token')).rejects.toThrow('decrypt');
  await secrets.setSecret('token', 'd');
  expect(await secrets.getSecret('token')).toBe('d');
  // The unreadable list is left alone.
  expect(mockKeychain.get('names')).toBe(mockCorrupt);
});
