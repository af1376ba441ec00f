import { getPnrCodeFromFormId } from '#/models/booking/formIds';
import {
  RESET_ANCILLARY_CHUBB,
  type TravelerResidence,
  TravelerResidenceActionTypes as Types,
  type TravelersResidenceState,
} from '#/reducers/ancillaryChubb';

import type { AppThunk, RootState } from './asyncActions';

/** Keeps where a passenger lives, which decides whether insurance may be offered. */
export const setResident = (residence: TravelerResidence) => ({
  type: Types.SET_TRAVELER_RESIDENCE,
  payload: { ...residence },
});
/** Nobody may be insured: what the insurer has offered before does not hold. */
export const resetAncillaryChubb = () => ({ type: RESET_ANCILLARY_CHUBB });
export const resetResidents = () => ({ type: Types.RESET_TRAVELERS_RESIDENCE });

type Residence = Pick<TravelerResidence, 'isLivingInUSA' | 'selectedUSAState'>;

interface Resident {
  form: string;
  /** What the booking tells. */
  booked?: Residence;
}

/**
 * Puts the answers in the order of those who fly now, each named by their form. Who has answered for this
 * trip before, or as they booked it, is not asked again, and nobody gets the answer of another trip. Who has not begins
 * with that of the first traveler.
 */
export const restoreResidences =
  (travelers: readonly Resident[]): AppThunk<void> =>
  (dispatch, getState) => {
    const held = getState().travelersResidence;
    let first: Residence | undefined;
    dispatch(resetResidents());
    travelers.forEach(({ form, booked }, passengerIndex) => {
      const known = held.find(({ traveler }) => traveler === form) ?? booked ?? first;
      if (passengerIndex === 0) first = known;
      if (known) dispatch(setResident({ ...known, traveler: form, passengerIndex }));
    });
  };

export const getTripResidences = (
  { travelersResidence }: RootState,
  pnrCode: string,
): TravelersResidenceState =>
  travelersResidence.filter(({ traveler }) => getPnrCodeFromFormId(traveler) === pnrCode);
