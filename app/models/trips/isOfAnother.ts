import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

import type { PNRUIModel } from './PNRUIModel';

/** Whether a trip is of another member than the one who signs in. They may fly together: what both have listed is of both. */
export const isOfAnother = (
  { owner, pnrCode }: Pick<PNRUIModel, 'owner' | 'pnrCode'>,
  member?: Pick<UserProfileUIModel, 'ffNumber' | 'myTrips'> | null,
): boolean =>
  owner !== undefined &&
  owner !== member?.ffNumber?.toString() &&
  !member?.myTrips.getAllPNR().some((trip) => trip.pnrCode === pnrCode);
