import { canBeSamePerson } from '#/models/person/canBeSamePerson';
import { createPersonMatcher } from '#/models/person/findProfilePassenger';
import { toMemberNumber } from '#/models/profile/toMemberNumber';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getDeviceTime } from '#/platform/clock';
import { setRequestTimes } from '#/reducers/requestTimes';
import type { RecentFFN } from '#/reducers/recentFFN';
import { addRecentFFN } from '#/store/api/recentFFNActions';
import type { AppThunk } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';
import { refreshTrip } from '#/store/trips/tripActions';
import { getAllActivePNRFromTripCollection } from '#/store/trips/tripSelectors';

import { logFailFFNAssociation, setFFNAssociation } from './ffnAssociation';

const addAssociationNotice = (pnrCode: string, ffnAssociation: RecentFFN['ffnAssociation']) =>
  addRecentFFN({ pnr: pnrCode, date: new Date(), ffnAssociation });

const hasMemberNumber = (pnr: PNRUIModel, ffNumber?: string | number | null): boolean =>
  pnr
    .getTravelers()
    .some(
      (one) => toMemberNumber(one.frequentFlyerNumber ?? '') === toMemberNumber(ffNumber ?? ''),
    );

/** Answers whether the airline has taken the number, or nothing where the trip has it or cannot take it. */
const addMemberNumber =
  (pnr: PNRUIModel): AppThunk<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const { ffNumber, passengerData: person } = getMember(getState()) ?? {};
    const traveler = person && pnr.getTravelers().find(createPersonMatcher(person));
    const { pnrCode } = pnr;
    // Once is enough for a trip, where the airline answers.
    const name = `number of ${pnrCode}`;
    if (!ffNumber || !traveler || hasMemberNumber(pnr, ffNumber) || getState().requestTimes[name]) {
      return undefined;
    }
    const frequentFlyerNumber = String(ffNumber);
    dispatch(setRequestTimes({ names: [name], time: getDeviceTime() }));
    const isTaken = await dispatch(
      setFFNAssociation({ pnrCode, frequentFlyerNumber, lastName: person.lastName ?? '' }),
    );
    if (isTaken) {
      dispatch(addAssociationNotice(pnrCode, 'SUCCESS'));
      // The trip has the number now, and what the member's level gives.
      void dispatch(refreshTrip({ pnrCode }));
    }
    if (isTaken === undefined) dispatch(setRequestTimes({ names: [name] }));
    return isTaken ?? false;
  };

/**
 * Lets a member earn points with a trip that was booked without the member's number, and have what their level gives.
 * My trips tells the outcome. Analytics hear of the number by which the trip was looked for, if it was.
 */
export const associateMember =
  (pnr: PNRUIModel, typedNumber: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { ffNumber, passengerData: person } = getMember(getState()) ?? {};
    const travelers = pnr.getTravelers();
    // The booking may have their number beside a mistyped birth date.
    if (!person || travelers.length === 0 || hasMemberNumber(pnr, ffNumber)) return;
    const { pnrCode } = pnr;
    if (!travelers.some(createPersonMatcher(person))) {
      logFailFFNAssociation({
        ffNumber: typedNumber,
        pnr: pnrCode,
        errorMsg: 'No se encontró el pasajero en la reserva',
        errorType: '75330303',
      });
      // Whoever adds the trip of somebody else earns nothing with it, and misses nothing.
      if (travelers.some((one) => canBeSamePerson(one, person)))
        dispatch(addAssociationNotice(pnrCode, 'ERROR_DATA'));
      return;
    }
    if ((await dispatch(addMemberNumber(pnr))) === false)
      dispatch(addAssociationNotice(pnrCode, 'FAIL'));
  };

/**
 * The same for the trips that are there already. Who has given another airline's number since keeps that one.
 */
export const associateStoredTrips = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const person = getMember(getState())?.passengerData;
  if (!person) return;
  const lacksNumber = (pnr: PNRUIModel) =>
    pnr.getTravelers().some((one) => createPersonMatcher(person)(one) && !one.frequentFlyerNumber);
  for (const pnr of getAllActivePNRFromTripCollection(getState()).filter(lacksNumber)) {
    await dispatch(addMemberNumber(pnr));
  }
};
