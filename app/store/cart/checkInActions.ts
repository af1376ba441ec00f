import type { AttestationAnswers, AttestationState } from '#/reducers/attestation';
import { CheckInActionTypes } from '#/reducers/checkInActionTypes';
import { hideField } from '#/reducers/hideField';

export const resetCheckIn = () => ({ type: CheckInActionTypes.RESET_CHECK_IN }) as const;

export const answerAttestation = (answers: AttestationAnswers) =>
  hideField({ type: CheckInActionTypes.ANSWER_ATTESTATION, answers } as const, 'answers');

export const saveAttestations = ({
  declarations,
  flightData,
}: Pick<AttestationState, 'declarations' | 'flightData'>) =>
  ({ type: CheckInActionTypes.SAVE_ATTESTATIONS, declarations, flightData }) as const;

export const removeAttestations = () => ({ type: CheckInActionTypes.REMOVE_ATTESTATIONS }) as const;
