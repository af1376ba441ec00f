import type { WallClock } from '#/models/trips/dates';

import { CheckInActionTypes } from './checkInActionTypes';
import { type ActionWith, createReducer } from './createReducer';

/** One passenger's health declaration, as the service has it. */
export interface Declaration {
  isSignatoryPassenger: boolean;
  passengerName: string;
  declarationType: string;
  /** Base64 of the QR code's image, where the service gave one. */
  qr?: string;
}

/** What was declared so far, passengers by their ids. It is kept over a restart. */
export interface AttestationAnswers {
  /** The reservation and its leg, with a stroke between them: nothing of it holds for another flight. */
  flight: string;
  /** The adult who declares for everybody. */
  signatory?: string;
  declared: Readonly<Record<string, string>>;
  /** The service has got exactly this. */
  isSent?: boolean;
}

export interface AttestationState {
  declarations: Declaration[];
  /** The flight that the declarations are for. */
  flightData: { departureDateTime?: WallClock; operatingFlightCode?: string };
  answers?: AttestationAnswers;
}

/** What `AttestationAnswers` call a leg. */
export const getDeclaredFlightKey = (pnrCode: string, legCode: string): string =>
  `${pnrCode}/${legCode}`;

/** Whether this is the flight for which something was declared. */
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
