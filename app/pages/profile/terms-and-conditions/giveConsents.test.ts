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
])('%s when the airline answers %j', async (outcome, answer, note) => {
  await storage.removeItem('tc_message');
  const accept = jest.spyOn(ApiRepository, 'acceptTermsAndConsitions').mockResolvedValue(answer);
  expect(await giveConsents()(jest.fn(), () => state)).toBe(outcome);
  expect(await storage.getItem('tc_message')).toBe(note);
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
