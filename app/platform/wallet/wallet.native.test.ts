import WalletManager from 'react-native-wallet-manager';

import { wallet } from '.';

jest.mock('react-native-wallet-manager', () => ({
  __esModule: true,
  default: { addPassFromUrl: jest.fn() },
}));

test.each([
  ['INVALID_PASS', 'fails'],
  ['USER_CANCELLED', 'is fine'],
])('a pass that ends in %s %s', async (code, verdict) => {
  jest.mocked(WalletManager.addPassFromUrl).mockRejectedValue({ code });
  const answer = await wallet.addPass('UEs=').then(
    () => 'is fine',
    () => 'fails',
  );
  expect(answer).toBe(verdict);
});
