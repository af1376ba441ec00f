import { getPnrCodeFromFormId } from '#/models/booking/formIds';
import {
  RESET_ANCILLARY_CHUBB,
  type TravelerResidence,
  TravelerResidenceActionTypes as Types,
  type TravelersResidenceState,
} from '#/reducers/ancillaryChubb';
import type { AppThunk, RootState } from '#/store/asyncActions';

export const setResident = (residence: TravelerResidence) => ({
  type: Types.SET_TRAVELER_RESIDENCE,
  payload: { ...residence },
});
export const resetAncillaryChubb = () => ({ type: RESET_ANCILLARY_CHUBB });
export const resetResidents = () => ({ type: Types.RESET_TRAVELERS_RESIDENCE });

type Residence = Pick<TravelerResidence, 'isLivingInUSA' | 'selectedUSAState'>;

interface Resident {
  form: string;
  booked?: Residence;
}

/**
 * Stores the residences in the order of the current travelers. A traveler who has given one for
 * this trip, in this app or while booking, keeps it. Form ids contain the trip, so that no
 * residence of another trip is used.
 */
export const restoreResidences =
  (travelers: readonly Resident[]): AppThunk<void> =>
  (dispatch, getState) => {
    const storedResidences = getState().travelersResidence;
    dispatch(resetResidents());
    travelers.forEach(({ form, booked }, passengerIndex) => {
      const residence = storedResidences.find(({ traveler }) => traveler === form) ?? booked;
      if (residence) dispatch(setResident({ ...residence, traveler: form, passengerIndex }));
    });
  };

export const getTripResidences = (
  { travelersResidence }: RootState,
  pnrCode: string,
): TravelersResidenceState =>
  travelersResidence.filter(({ traveler }) => getPnrCodeFromFormId(traveler) === pnrCode);
