import { recordNonFatalError } from '#/config/recordNonFatalError';
import { storage } from '#/platform/storage';
import { ApiRepository } from '#/services/ApiRepository';
import { isRecord } from '#/services/http';
import type { AppThunk } from '#/store/asyncActions';
import { getMember, getUserToken } from '#/store/sessionSelectors';

/** Home reads this entry once and shows the result. */
const CONSENT_RESULT_KEY = 'tc_message';

const CONSENTS = [
  { code: 'PVCD', status: 'Y' },
  { code: 'TNC', status: 'Y' },
];

/**
 * Returns undefined if the server has failed, as its response then says nothing about the consents.
 */
const getConsentSuccess = (response: unknown): unknown =>
  isRecord(response) && isRecord(response.updateConsentWSCommand)
    ? response.updateConsentWSCommand.success
    : undefined;

type ConsentResult = 'accepted' | 'refused' | 'unreachable' | 'failed';

export const giveConsents = (): AppThunk<Promise<ConsentResult>> => async (_dispatch, getState) => {
  const state = getState();
  const response = await ApiRepository.acceptTermsAndConsitions(
    { consents: CONSENTS, ffNumber: getMember(state)?.ffNumber ?? '' },
    getUserToken(state),
  );
  if (response instanceof Error) return 'unreachable';
  const isAccepted = getConsentSuccess(response);
  if (typeof isAccepted !== 'boolean') return 'failed';
  const result = isAccepted ? 'accepted' : 'refused';
  await storage
    .setItem(CONSENT_RESULT_KEY, result === 'accepted' ? 'OK' : 'error')
    .catch((error: unknown) => recordNonFatalError('Outcome of the consents', error));
  return result;
};
