import { logFirebaseEvent } from '#/analytics/logFirebaseEvent';
import { ApiRepository, type FFNAssociation } from '#/services/ApiRepository';
import { getIncidentFromAPI, isServerUnavailable } from '#/services/incidents';
import type { AppThunk } from '#/store/asyncActions';
import { getUserToken } from '#/store/sessionSelectors';

const EVENT = 'FFN_asociacion_automatica';
const AIRLINE_PROGRAM = { code: 'QV', name: 'Norvane Club Altiva' };

interface AssociationEvent {
  ffNumber: string;
  ffProgram?: string;
  pnr: string;
}

const log = (
  actionType: string,
  { ffProgram = AIRLINE_PROGRAM.name, ffNumber, pnr }: AssociationEvent,
  failure?: { errorMsg: string; errorType: string },
): void =>
  void logFirebaseEvent(EVENT, { event: EVENT, ffProgram, actionType, ffNumber, pnr, ...failure });

export const logSuccessFFNAssociation = (outcome: AssociationEvent): void =>
  log('Asociacion exitosa', outcome);

export const logFailFFNAssociation = ({
  errorMsg,
  errorType,
  ...outcome
}: AssociationEvent & { errorMsg: string; errorType: string }): void =>
  log('Asociacion fallida', outcome, { errorMsg, errorType });

interface Association extends Omit<FFNAssociation, 'pnr' | 'frequentFlyerProgram'> {
  pnrCode: string;
  frequentFlyerProgram?: string;
}

const isAccepted = (answer: unknown): boolean =>
  (answer as { messageType?: string } | undefined)?.messageType === 'RESPONSE_MESSAGE';

/**
 * Adds a frequent-flyer number to a reservation, and answers whether the airline has taken it; nothing where it could
 * not be asked.
 */
export const setFFNAssociation =
  ({
    pnrCode,
    frequentFlyerProgram = AIRLINE_PROGRAM.code,
    ...data
  }: Association): AppThunk<Promise<boolean | undefined>> =>
  async (_dispatch, getState) => {
    const outcome = { ffNumber: data.frequentFlyerNumber, pnr: pnrCode };
    try {
      const answer = await ApiRepository.putFFNAssociation(
        { pnr: pnrCode, frequentFlyerProgram, ...data },
        getUserToken(getState()),
      );
      logSuccessFFNAssociation(outcome);
      return isAccepted(answer);
    } catch (error) {
      const { errorCode, code, message, msg, authError } = error as Record<string, string>;
      // It has never been sent.
      if (authError) return undefined;
      logFailFFNAssociation({
        ...outcome,
        errorMsg: msg ?? message ?? '',
        errorType: String(errorCode ?? code ?? 'n/a'),
      });
      return isServerUnavailable(getIncidentFromAPI(error)) ? undefined : false;
    }
  };
