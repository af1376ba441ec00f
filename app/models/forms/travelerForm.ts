import {
  PASSENGER_INFO_FORM_ID,
  TIMATIC_INFO_FORM_ID,
  TIMATIC_VISA_INFO_FORM_ID,
} from '#/models/booking/formIds';
import { type FormTraveler, isLapInfant } from '#/models/cart/BookedInfantUIModel';

const KINDS = [PASSENGER_INFO_FORM_ID, TIMATIC_INFO_FORM_ID, TIMATIC_VISA_INFO_FORM_ID] as const;

/** Each traveller fills in forms of their own, so that nobody ever sees what another one has typed. */
export const getTravelerForm = (
  kind: (typeof KINDS)[number],
  pnrCode: string,
  traveler: FormTraveler,
): string => {
  const id = isLapInfant(traveler) ? `${traveler.assignedTravelerId}-infant` : (traveler.id ?? '');
  return `${kind}/${pnrCode}/${id}`;
};

/** The trip for which a traveller fills in the form; nothing for every other form. */
export const getTripOfForm = (form: string): string | undefined => {
  const [kind, pnrCode] = form.split('/');
  return KINDS.some((known) => known === kind) ? pnrCode : undefined;
};
