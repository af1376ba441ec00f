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
      (traveler) =>
        toMemberNumber(traveler.frequentFlyerNumber ?? '') === toMemberNumber(ffNumber ?? ''),
    );

const addMemberNumber =
  (pnr: PNRUIModel): AppThunk<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const { ffNumber, passengerData: memberData } = getMember(getState()) ?? {};
    const traveler = memberData && pnr.getTravelers().find(createPersonMatcher(memberData));
    const { pnrCode } = pnr;
    // Each trip needs only one request, unless the server does not respond.
    const requestKey = `number of ${pnrCode}`;
    if (
      !ffNumber ||
      !traveler ||
      hasMemberNumber(pnr, ffNumber) ||
      getState().requestTimes[requestKey]
    ) {
      return undefined;
    }
    const frequentFlyerNumber = String(ffNumber);
    dispatch(setRequestTimes({ keys: [requestKey], time: getDeviceTime() }));
    const isAccepted = await dispatch(
      setFFNAssociation({ pnrCode, frequentFlyerNumber, lastName: memberData.lastName ?? '' }),
    );
    if (isAccepted) {
      dispatch(addAssociationNotice(pnrCode, 'SUCCESS'));
      // The trip now has the number and the benefits of the member's tier.
      void dispatch(refreshTrip({ pnrCode }));
    }
    if (isAccepted === undefined) dispatch(setRequestTimes({ keys: [requestKey] }));
    return isAccepted ?? false;
  };

/**
 * Adds the member's number to a trip that was booked without it, so that the member earns points
 * and gets the benefits of their tier. My Trips shows the result. `searchedNumber` is the number
 * with which the user has searched for the trip, if any; it goes to analytics.
 */
export const associateMember =
  (pnr: PNRUIModel, searchedNumber: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { ffNumber, passengerData: memberData } = getMember(getState()) ?? {};
    const travelers = pnr.getTravelers();
    // The reservation may have the member's number, but a wrong birth date.
    if (!memberData || travelers.length === 0 || hasMemberNumber(pnr, ffNumber)) return;
    const { pnrCode } = pnr;
    if (!travelers.some(createPersonMatcher(memberData))) {
      logFailFFNAssociation({
        ffNumber: searchedNumber,
        pnr: pnrCode,
        errorMsg: 'No se encontró el pasajero en la reserva',
        errorType: '75330303',
      });
      // A member who adds the trip of another person earns no points with it, and needs no notice.
      if (travelers.some((traveler) => canBeSamePerson(traveler, memberData)))
        dispatch(addAssociationNotice(pnrCode, 'ERROR_DATA'));
      return;
    }
    if ((await dispatch(addMemberNumber(pnr))) === false)
      dispatch(addAssociationNotice(pnrCode, 'FAIL'));
  };

/**
 * Adds the member's number to all stored trips that lack it. A traveler with the number of another
 * airline keeps it.
 */
export const associateStoredTrips = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const memberData = getMember(getState())?.passengerData;
  if (!memberData) return;
  const lacksNumber = (pnr: PNRUIModel) =>
    pnr
      .getTravelers()
      .some(
        (traveler) => createPersonMatcher(memberData)(traveler) && !traveler.frequentFlyerNumber,
      );
  for (const pnr of getAllActivePNRFromTripCollection(getState()).filter(lacksNumber)) {
    await dispatch(addMemberNumber(pnr));
  }
};
