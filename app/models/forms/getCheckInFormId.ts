import type { TravelerFormKind } from '#/models/booking/formIds';
import { type FormTraveler, isLapInfant } from '#/models/cart/BookedInfantUIModel';

/** Each traveller fills in forms of their own, so that nobody ever sees what another one has typed. */
export const getCheckInFormId = (
  kind: TravelerFormKind,
  pnrCode: string,
  traveler: FormTraveler,
): string => {
  const id = isLapInfant(traveler) ? `${traveler.assignedTravelerId}-infant` : (traveler.id ?? '');
  return `${kind}/${pnrCode}/${id}`;
};
