import { canBeSamePerson } from '#/models/person/canBeSamePerson';
import { createPersonMatcher } from '#/models/person/findProfilePassenger';
import { toMemberNumber } from '#/models/profile/toMemberNumber';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RecentFFN } from '#/reducers/recentFFN';
import type { AppThunk } from '#/store/asyncActions';
import { addRecentFFN } from '#/store/profile/recentFFNActions';
import { getMember } from '#/store/sessionSelectors';
import { refreshTrip } from '#/store/trips/tripActions';

import { logFailFFNAssociation, setFFNAssociation } from './ffnAssociation';

const addAssociationNotice = (pnrCode: string, ffnAssociation: RecentFFN['ffnAssociation']) =>
  addRecentFFN({ pnr: pnrCode, date: new Date(), ffnAssociation });

const hasMemberNumber = (pnr: PNRUIModel, ffNumber: string | number): boolean =>
  pnr
    .getTravelers()
    .some(
      (traveler) => toMemberNumber(traveler.frequentFlyerNumber ?? '') === toMemberNumber(ffNumber),
    );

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
    if (!ffNumber || !memberData || travelers.length === 0 || hasMemberNumber(pnr, ffNumber))
      return;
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
    const frequentFlyerNumber = String(ffNumber);
    const isAccepted = await dispatch(
      setFFNAssociation({ pnrCode, frequentFlyerNumber, lastName: memberData.lastName ?? '' }),
    );
    dispatch(addAssociationNotice(pnrCode, isAccepted ? 'SUCCESS' : 'FAIL'));
    // The trip now has the number and the benefits of the member's tier.
    if (isAccepted) void dispatch(refreshTrip({ pnrCode }));
  };
