import { TurboModuleRegistry } from 'react-native';

const addPassFromUrl = jest.fn();
jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({ addPassFromUrl } as never);
const { wallet } = jest.requireActual<typeof import('.')>('.');

test.each([
  ['INVALID_PASS', 'fails'],
  ['USER_CANCELLED', 'is fine'],
])('a pass that ends in %s %s', async (code, verdict) => {
  addPassFromUrl.mockRejectedValue({ code });
  const answer = await wallet.addPass('UEs=').then(
    () => 'is fine',
    () => 'fails',
  );
  expect(answer).toBe(verdict);
});
