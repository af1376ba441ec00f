import {
  type TravelerResidence,
  TravelerResidenceActionTypes as Types,
} from '#/reducers/ancillaryChubb';

/** Keeps where a passenger lives, which decides whether insurance may be offered. */
export const setResident = (residence: TravelerResidence) => ({
  type: Types.SET_TRAVELER_RESIDENCE,
  payload: { ...residence },
});
export const resetResidents = () => ({ type: Types.RESET_TRAVELERS_RESIDENCE });
