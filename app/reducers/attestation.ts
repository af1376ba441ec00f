import { CheckInActionTypes } from './checkInActionTypes';
import { type ActionWith, createReducer } from './createReducer';

/** One passenger's health declaration. */
export interface Declaration {
  isSignatoryPassenger: boolean;
  passengerName: string;
  declarationType: string;
  /** Base64 of the QR code's image, where the service gave one. */
  qr?: string;
}

export interface AttestationState {
  declarations: Declaration[];
  /** The flight that the declarations are for. */
  flightData: { departureDateTime?: unknown; operatingFlightCode?: string };
}

const initialState: AttestationState = { declarations: [], flightData: {} };

export default createReducer<AttestationState>()(initialState, {
  [CheckInActionTypes.SAVE_ATTESTATIONS]: (
    _state,
    { declarations, flightData }: ActionWith<AttestationState>,
  ) => ({ declarations, flightData }),
  [CheckInActionTypes.REMOVE_ATTESTATIONS]: () => initialState,
});
