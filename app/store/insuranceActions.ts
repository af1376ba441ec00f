import {
  type TravelerResidence,
  TravelerResidenceActionTypes as Types,
} from '#/reducers/ancillaryChubb';
import {
  SET_PASSENGERS_PERSONALIZED_INSURANCE,
  SET_SHOW_MODIFY_PERSONAL_INSURANCE,
  SET_UPDATED_PERSONAL_INSURANCE,
} from '#/reducers/personalInsurance';

/** Keeps where a passenger lives, which decides whether insurance may be offered. */
export const setResident = (residence: TravelerResidence) => ({
  type: Types.SET_TRAVELER_RESIDENCE,
  payload: { ...residence },
});
export const resetResidents = () => ({ type: Types.RESET_TRAVELERS_RESIDENCE });

/** Forgets the insurer's offers. */
export const resetAncillaryChubb = () => ({ type: Types.RESET_ANCILLARY_CHUBB });

/** A passenger's choice has changed, so the extras step has to take it over. */
export const setUpdatePersonalInsurance = (updatePersonalInsurance: boolean) => ({
  type: SET_UPDATED_PERSONAL_INSURANCE,
  payload: { updatePersonalInsurance },
});
export const setPassengersPersonalizedInsurance = <Passenger>(
  passengersPersonalizedInsurance: Passenger[],
) => ({
  type: SET_PASSENGERS_PERSONALIZED_INSURANCE,
  payload: { passengersPersonalizedInsurance },
});
export const setShowModifyPersonalInsurance = (updatedModifyInsurance: boolean) => ({
  type: SET_SHOW_MODIFY_PERSONAL_INSURANCE,
  payload: { updatedModifyInsurance },
});
