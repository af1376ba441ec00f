import { recordNonFatalError } from '#/config/recordNonFatalError';
import { storage } from '#/platform/storage';
import { ApiRepository } from '#/services/ApiRepository';
import { isRecord } from '#/services/http';
import type { AppThunk } from '#/store/asyncActions';
import { getMember, getUserToken } from '#/store/sessionSelectors';

/** Home reads it once and tells how the consents went. */
const CONSENT_RESULT_KEY = 'tc_message';

const CONSENTS = [
  { code: 'PVCD', status: 'Y' },
  { code: 'TNC', status: 'Y' },
];

/** What the airline made of the consents. A server that fails says nothing of them. */
const getConsentSuccess = (answer: unknown): unknown =>
  isRecord(answer) && isRecord(answer.updateConsentWSCommand)
    ? answer.updateConsentWSCommand.success
    : undefined;

type ConsentResult = 'accepted' | 'refused' | 'unreachable' | 'failed';

/** Gives the member's consents to the privacy notice and the terms. When it fails, nothing has happened. */
export const giveConsents = (): AppThunk<Promise<ConsentResult>> => async (_dispatch, getState) => {
  const state = getState();
  const answer = await ApiRepository.acceptTermsAndConsitions(
    { consents: CONSENTS, ffNumber: getMember(state)?.ffNumber ?? '' },
    getUserToken(state),
  );
  if (answer instanceof Error) return 'unreachable';
  const isAccepted = getConsentSuccess(answer);
  if (typeof isAccepted !== 'boolean') return 'failed';
  const outcome = isAccepted ? 'accepted' : 'refused';
  await storage
    .setItem(CONSENT_RESULT_KEY, outcome === 'accepted' ? 'OK' : 'error')
    .catch((error: unknown) => recordNonFatalError('Outcome of the consents', error));
  return outcome;
};
