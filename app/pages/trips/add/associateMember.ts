import { logFailFFNAssociation, setFFNAssociation } from '#/flows/actions/ffnAssociation';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { isSameName } from '#/models/trips/accentFolding';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RecentFFN } from '#/reducers/recentFFN';
import { addRecentFFN } from '#/store/api/recentFFNActions';
import type { AppThunk } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';
import { refreshTrip } from '#/store/trips/tripActions';

interface Person {
  firstName?: string | null;
  lastName?: string | null;
  dateOfBirth?: string | null;
}

/** Whether a traveller is the member. Many bookings know no dates of birth: only another one speaks against it. */
const isMember =
  ({ firstName, lastName, dateOfBirth }: Person) =>
  (traveler: Person): boolean =>
    isSameName(traveler.firstName, firstName) &&
    isSameName(traveler.lastName, lastName) &&
    (!traveler.dateOfBirth || !dateOfBirth || traveler.dateOfBirth === dateOfBirth);

/** The traveller who is the member; nobody while manage booking serves the trip. */
const findMember = (pnr: PNRUIModel, person: Person): BookedTraveler | undefined =>
  pnr.carts.getAllCarts()[0]?.getAllTravelers().find(isMember(person));

const isInCheckIn = (pnr: PNRUIModel): boolean =>
  pnr.getAllLegs()[0]?.shouldCallApiCKI === true && pnr.carts.getAllCarts().length > 0;

/**
 * Lets a member earn points with a trip that was booked without the member's number. My trips tells the outcome.
 * Analytics hear of the number by which the trip was looked for, if it was.
 */
export const associateMember =
  (pnr: PNRUIModel, typedNumber: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const member = getMember(getState());
    const person = member?.passengerData;
    if (!member?.ffNumber || !person || !isInCheckIn(pnr)) return;
    const { pnrCode } = pnr;
    const ffNumber = String(member.ffNumber);
    const tell = (ffnAssociation: RecentFFN['ffnAssociation']) =>
      dispatch(addRecentFFN({ pnr: pnrCode, date: new Date(), ffnAssociation }));

    const traveler = findMember(pnr, person);
    if (!traveler) {
      logFailFFNAssociation({
        ffNumber: typedNumber,
        pnr: pnrCode,
        errorMsg: 'No se encontró el pasajero en la reserva',
        errorType: '75330303',
      });
      tell('ERROR_DATA');
      return;
    }
    if (String(traveler.frequentFlyerNumber ?? '') === ffNumber) return;
    const isTaken = await dispatch(
      setFFNAssociation({
        pnrCode,
        frequentFlyerNumber: ffNumber,
        lastName: person.lastName ?? '',
      }),
    );
    tell(isTaken ? 'SUCCESS' : 'FAIL');
    // The trip has the number now, and what the member's level gives.
    if (isTaken) void dispatch(refreshTrip({ pnrCode }));
  };
