import { PASSENGER_INFO_FORM_ID } from '#/models/booking/formIds';
import type { FormTraveler } from '#/models/cart/BookedInfantUIModel';
import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
import { getCheckInFormId } from '#/models/forms/getCheckInFormId';
import { getForm, setFormNotes } from '#/reducers/form';

import type { RootState } from './asyncActions';

declare module '#/models/forms/FormFields' {
  interface FormNotes {
    /** The fields that were filled in on this phone. */
    filledHere?: readonly string[];
  }
}

export const FREQUENT_FLYER_FIELDS = ['frequentFlyerProgram', 'frequentFlyerNumber'] as const;

/** The airline knows its own members. The number of a partner's was typed, and nobody has checked it. */
const hasPartnerProgram = (traveler: FormTraveler): boolean =>
  'frequentFlyerProgram' in traveler &&
  Boolean(traveler.frequentFlyerProgram) &&
  traveler.frequentFlyerProgram !== FrequentFlyerProgramCodes.NORVANE;

/**
 * Which fields of a traveller can be mended though the airline has them: whoever has filled them in on this phone may have
 * mistyped them. All else that the booking tells is settled.
 */
export const getEditableFields = (
  state: RootState,
  pnrCode: string,
  traveler: FormTraveler,
): readonly string[] => {
  const form = getCheckInFormId(PASSENGER_INFO_FORM_ID, pnrCode, traveler);
  const { filledHere = [] } = getForm(state, form).notes ?? {};
  return hasPartnerProgram(traveler) ? [...filledHere, ...FREQUENT_FLYER_FIELDS] : filledHere;
};

export const markFilledOnDevice = (
  pnrCode: string,
  traveler: FormTraveler,
  filledHere: readonly string[],
) => setFormNotes(getCheckInFormId(PASSENGER_INFO_FORM_ID, pnrCode, traveler), { filledHere });
