const mockKeychain = new Map<string, string>();
const mockSpoilt = 'spoilt';
jest.mock('expo-secure-store', () => ({
  getItemAsync: async (name: string) => {
    if (mockKeychain.get(name) === mockSpoilt) throw new Error('Could not decrypt the value');
    return mockKeychain.get(name) ?? null;
  },
  setItemAsync: async (name: string, value: string) => void mockKeychain.set(name, value),
  deleteItemAsync: async (name: string) => void mockKeychain.delete(name),
}));

beforeEach(() => mockKeychain.clear());

const install = () => {
  jest.resetModules();
  return jest.requireActual<typeof import('.')>('.').secrets;
};

test('a new installation removes all that an earlier one has left, and nothing of its own', async () => {
  const former = install();
  await Promise.all(['token', 'ABORDA.papers', 'old'].map((name) => former.setSecret(name, 'a')));
  await former.removeSecret('old');
  await install().setSecret('ESCALA.papers', 'b');
  expect(mockKeychain.size).toBe(4);

  const secrets = install();
  await Promise.all([secrets.removePreviousInstall(), secrets.setSecret('token', 'c')]);
  expect(await secrets.getSecret('token')).toBe('c');
  expect([...mockKeychain.keys()].sort()).toEqual(['names', 'token']);
});

test('a phone that cannot read what it kept before says so, and keeps what is new', async () => {
  mockKeychain.set('names', mockSpoilt).set('token', mockSpoilt);
  const secrets = install();
  await expect(secrets.getSecret('token')).rejects.toThrow('decrypt');
  await secrets.setSecret('token', 'd');
  expect(await secrets.getSecret('token')).toBe('d');
  expect(mockKeychain.get('names')).toBe(mockSpoilt);
});
