import type { AttestationState } from '#/reducers/attestation';
import { CheckInActionTypes } from '#/reducers/checkInActionTypes';
import type { RefreshPNR } from '#/reducers/pnr';

export { CheckInActionTypes } from '#/reducers/checkInActionTypes';

/** Ends a check-in and forgets its reservation. */
export const resetCheckIn = () => ({ type: CheckInActionTypes.RESET_CHECK_IN }) as const;

export const saveAttestations = ({ declarations, flightData }: AttestationState) =>
  ({ type: CheckInActionTypes.SAVE_ATTESTATIONS, declarations, flightData }) as const;

export const removeAttestations = () => ({ type: CheckInActionTypes.REMOVE_ATTESTATIONS }) as const;

/** Keeps what Home knows of blocked adjacent seats for the trip screens. */
export const blockSeat = <Seat>(seat: Seat) =>
  ({ type: CheckInActionTypes.ADD_SEAT, seat }) as const;

/** Asks the flight detail of a reservation to load itself again. */
export const refreshPNR = (request: RefreshPNR) =>
  ({ type: CheckInActionTypes.REFRESH_PNR, refreshPNR: request }) as const;
