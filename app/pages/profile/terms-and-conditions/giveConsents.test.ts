import { storage } from '#/platform/storage';
import { ApiRepository } from '#/services/ApiRepository';
import type { RootState } from '#/store/asyncActions';

import { giveConsents } from './giveConsents';

const state = {
  profile: { profileData: { userToken: 'token', userProfile: { ffNumber: 100200303 } } },
} as unknown as RootState;

test.each<[string, unknown, string | null]>([
  ['accepted', { updateConsentWSCommand: { success: true } }, 'OK'],
  ['refused', { updateConsentWSCommand: { success: false } }, 'error'],
  ['failed', { code: 500 }, null],
  ['unreachable', new TypeError('Failed to fetch'), null],
])('resolves with %s when the server responds with %j', async (result, response, storedResult) => {
  await storage.removeItem('tc_message');
  const accept = jest.spyOn(ApiRepository, 'acceptTermsAndConsitions').mockResolvedValue(response);
  expect(await giveConsents()(jest.fn(), () => state)).toBe(result);
  expect(await storage.getItem('tc_message')).toBe(storedResult);
  expect(accept).toHaveBeenLastCalledWith(
    {
      consents: [
        { code: 'PVCD', status: 'Y' },
        { code: 'TNC', status: 'Y' },
      ],
      ffNumber: 100200303,
    },
    'token',
  );
});
