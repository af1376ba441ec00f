import { recordNonFatalError } from '#/config/recordNonFatalError';
import { storage } from '#/platform/storage';
import { ApiRepository } from '#/services/ApiRepository';
import { isRecord } from '#/services/http';
import type { AppThunk } from '#/store/asyncActions';

/** Home reads it once and tells how the consents went. */
const OUTCOME_FOR_HOME = 'tc_message';

const CONSENTS = [
  { code: 'PVCD', status: 'Y' },
  { code: 'TNC', status: 'Y' },
];

const isAccepted = (answer: unknown): boolean =>
  isRecord(answer) &&
  isRecord(answer.updateConsentWSCommand) &&
  answer.updateConsentWSCommand.success === true;

export type ConsentOutcome = 'accepted' | 'refused' | 'unreachable';

/** Gives the member's consents to the privacy notice and the terms. Without a connection nothing has happened. */
export const giveConsents =
  (): AppThunk<Promise<ConsentOutcome>> => async (_dispatch, getState) => {
    const { userProfile, userToken = '' } = getState().profile.profileData;
    const answer = await ApiRepository.acceptTermsAndConsitions(
      { consents: CONSENTS, ffNumber: userProfile?.ffNumber ?? '' },
      userToken,
    );
    if (answer instanceof Error) return 'unreachable';
    const outcome = isAccepted(answer) ? 'accepted' : 'refused';
    await storage
      .setItem(OUTCOME_FOR_HOME, outcome === 'accepted' ? 'OK' : 'error')
      .catch((error: unknown) => recordNonFatalError('Outcome of the consents', error));
    return outcome;
  };
