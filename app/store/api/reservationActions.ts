import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { PNRActionTypes } from '#/reducers/actionTypes';

export interface LookupParams {
  lastName: string;
  /** A reservation code of 6 characters or a ticket number of 13. */
  ticketNumber?: string;
  frequentFlyerNumber?: string | null;
  frequentFlyerProgram?: string | null;
}

export const setPNR = (pnr: PNRUIModel) => ({ type: PNRActionTypes.SET_PNR, pnr }) as const;
