import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { PNRActionTypes } from '#/services/actionTypes';

/** What a reservation is looked up by. */
export interface LookupParams {
  lastName: string;
  /** A reservation code of 6 characters or a ticket number of 13. */
  ticketNumber?: string;
  frequentFlyerNumber?: string | null;
  frequentFlyerProgram?: string | null;
  fromMyTrips?: boolean;
}

/** Makes this the reservation that the current flow works on. */
export const setPNR = (pnr: PNRUIModel) => ({ type: PNRActionTypes.SET_PNR, pnr }) as const;

export const resetPNR = () => ({ type: PNRActionTypes.RESET_PNR }) as const;

export const hidePNRLookupError = () => ({ type: PNRActionTypes.HIDE_PNR_LOOKUP_ERROR }) as const;

export const retrievePNRSilentFail = (
  params: LookupParams & { silently: boolean; error: unknown },
) => ({ type: PNRActionTypes.RETRIEVE_PNR_SILENT_FAIL, params }) as const;

export const addTripCentralPNRFail = (payload: unknown) =>
  ({ type: PNRActionTypes.ADD_TRIP_CENTRAL_PNR_FAIL, payload }) as const;

export const resetTripCentralPNR = () => ({ type: PNRActionTypes.RESET_TRIP_CENTRAL_PNR }) as const;

export const retrivePNRLight = () => ({ type: PNRActionTypes.RETRIVE_PNR_LIGHT }) as const;
