/*
 * Checks which result or failure of `addPass` each native error code leads to.
 */
import { TurboModuleRegistry } from 'react-native';

const addPassFromUrl = jest.fn();
jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue({ addPassFromUrl } as never);
/**
 * Loaded only now, because the wallet looks up its native module on import.
 */
const { wallet } = jest.requireActual<typeof import('.')>('.');

test.each([
  ['INVALID_PASS', 'fails'],
  ['USER_CANCELLED', undefined],
  ['PASS_ALREADY_EXISTS', 'already-added'],
])('adding a pass ends with %s: %s', async (code, verdict) => {
  addPassFromUrl.mockRejectedValue({ code });
  const result = await wallet.addPass('UEs=').catch(() => 'fails');
  expect(result).toBe(verdict);
});
