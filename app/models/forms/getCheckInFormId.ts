import type { TravelerFormKind } from '#/models/booking/formIds';
import { type FormTraveler, isLapInfant } from '#/models/cart/BookedInfantUIModel';

/**
 * Each traveler has separate forms, so that a form never shows what was entered for another
 * traveler.
 */
export const getCheckInFormId = (
  kind: TravelerFormKind,
  pnrCode: string,
  traveler: FormTraveler,
): string => {
  const id = isLapInfant(traveler) ? `${traveler.assignedTravelerId}-infant` : (traveler.id ?? '');
  return `${kind}/${pnrCode}/${id}`;
};
