import type { AttestationState } from '#/reducers/attestation';
import { CheckInActionTypes } from '#/reducers/checkInActionTypes';

export { CheckInActionTypes } from '#/reducers/checkInActionTypes';

/** Ends a check-in and forgets its reservation. */
export const resetCheckIn = () => ({ type: CheckInActionTypes.RESET_CHECK_IN }) as const;

export const saveAttestations = ({ declarations, flightData }: AttestationState) =>
  ({ type: CheckInActionTypes.SAVE_ATTESTATIONS, declarations, flightData }) as const;

export const removeAttestations = () => ({ type: CheckInActionTypes.REMOVE_ATTESTATIONS }) as const;
