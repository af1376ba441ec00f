import { logFirebaseEvent } from '#/analytics/logFirebaseEvent';
import { ApiRepository, type FFNAssociation } from '#/services/ApiRepository';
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

export const logSuccessFFNAssociation = (event: AssociationEvent): void =>
  log('Asociacion exitosa', event);

export const logFailFFNAssociation = ({
  errorMsg,
  errorType,
  ...event
}: AssociationEvent & { errorMsg: string; errorType: string }): void =>
  log('Asociacion fallida', event, { errorMsg, errorType });

interface Association extends Omit<FFNAssociation, 'pnr' | 'frequentFlyerProgram'> {
  pnrCode: string;
  frequentFlyerProgram?: string;
}

const isAccepted = (response: unknown): boolean =>
  (response as { messageType?: string } | undefined)?.messageType === 'RESPONSE_MESSAGE';

/** Adds a frequent-flyer number to a reservation. Returns whether the server has accepted it. */
export const setFFNAssociation =
  ({
    pnrCode,
    frequentFlyerProgram = AIRLINE_PROGRAM.code,
    ...data
  }: Association): AppThunk<Promise<boolean>> =>
  async (_dispatch, getState) => {
    const event = { ffNumber: data.frequentFlyerNumber, pnr: pnrCode };
    try {
      const response = await ApiRepository.putFFNAssociation(
        { pnr: pnrCode, frequentFlyerProgram, ...data },
        getUserToken(getState()),
      );
      logSuccessFFNAssociation(event);
      return isAccepted(response);
    } catch (error) {
      const { errorCode, code, message, msg, authError } = error as Record<string, string>;
      // Without a token, no request was sent.
      if (authError) return false;
      logFailFFNAssociation({
        ...event,
        errorMsg: msg ?? message ?? '',
        errorType: String(errorCode ?? code ?? 'n/a'),
      });
      return false;
    }
  };
