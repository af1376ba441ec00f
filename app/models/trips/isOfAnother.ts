import { toMemberNumber } from '#/models/profile/toMemberNumber';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

import type { PNRUIModel } from './PNRUIModel';

/** Whether somebody travels on a trip with this member's number. */
export const hasNumberOf = ({ carts }: Pick<PNRUIModel, 'carts'>, member: string): boolean =>
  carts
    .getAllCarts()
    .flatMap((cart) => cart.getAllTravelers().toArray())
    .some(
      ({ frequentFlyerNumber: number }) =>
        Boolean(number) && toMemberNumber(number!) === toMemberNumber(member),
    );

type Member = Pick<UserProfileUIModel, 'ffNumber' | 'myTrips'>;

/** Whether a trip is on the list that has come with the member's profile. */
export const isListedBy = ({ pnrCode }: Pick<PNRUIModel, 'pnrCode'>, member: Member): boolean =>
  member.myTrips.getAllPNR().some((trip) => trip.pnrCode === pnrCode);

/** Whether a trip is of another member than the one who signs in. They may fly together: then it is of both. */
export const isOfAnother = (
  trip: Pick<PNRUIModel, 'owner' | 'pnrCode' | 'carts'>,
  member?: Member | null,
): boolean => {
  const number = member?.ffNumber?.toString();
  if (trip.owner === undefined || trip.owner === number) return false;
  return !(member && number) || !(isListedBy(trip, member) || hasNumberOf(trip, number));
};
