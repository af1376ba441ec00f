import type { WallClock } from '#/models/trips/dates';

import { CheckInActionTypes } from './checkInActionTypes';
import { type ActionWith, createReducer } from './createReducer';

export interface Declaration {
  isSignatoryPassenger: boolean;
  passengerName: string;
  declarationType: string;
  qr?: string;
}

export interface AttestationAnswers {
  /**
   * Reservation and leg, from `getDeclaredFlightKey`: a declaration is valid for one flight only.
   */
  flight: string;
  signatory?: string;
  declared: Readonly<Record<string, string>>;
  isSent?: boolean;
}

export interface AttestationState {
  declarations: Declaration[];
  flightData: { departureDateTime?: WallClock; operatingFlightCode?: string };
  answers?: AttestationAnswers;
}

export const getDeclaredFlightKey = (pnrCode: string, legCode: string): string =>
  `${pnrCode}/${legCode}`;

export const hasDeclarationFor = (
  { attestation }: { attestation: AttestationState },
  pnrCode: string,
  legCode: string,
): boolean => attestation.answers?.flight === getDeclaredFlightKey(pnrCode, legCode);

const initialState: AttestationState = { declarations: [], flightData: {} };

export default createReducer<AttestationState>()(initialState, {
  [CheckInActionTypes.ANSWER_ATTESTATION]: (
    _state,
    { answers }: ActionWith<{ answers: AttestationAnswers }>,
  ) => ({ ...initialState, answers }),
  [CheckInActionTypes.SAVE_ATTESTATIONS]: (
    { answers },
    { declarations, flightData }: ActionWith<AttestationState>,
  ) => ({ declarations, flightData, ...(answers && { answers: { ...answers, isSent: true } }) }),
  [CheckInActionTypes.REMOVE_ATTESTATIONS]: () => initialState,
});
