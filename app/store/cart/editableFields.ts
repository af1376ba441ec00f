import { PASSENGER_INFO_FORM_ID } from '#/models/booking/formIds';
import type { FormTraveler } from '#/models/cart/BookedInfantUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
import { getCheckInFormId } from '#/models/forms/getCheckInFormId';
import { getForm, setFormNotes } from '#/reducers/form';
import type { RootState } from '#/store/asyncActions';

declare module '#/models/forms/FormFields' {
  interface FormNotes {
    filledHere?: readonly string[];
  }
}

export const FREQUENT_FLYER_FIELDS = ['frequentFlyerProgram', 'frequentFlyerNumber'] as const;

/** The airline checks the numbers of its own members, but not those of partner programs. */
const hasPartnerProgram = (traveler: FormTraveler): boolean =>
  'frequentFlyerProgram' in traveler &&
  Boolean(traveler.frequentFlyerProgram) &&
  traveler.frequentFlyerProgram !== FrequentFlyerProgramCodes.NORVANE;

/**
 * Returns the fields that the user can still correct although the server has them: those filled in
 * on this device, and the frequent flyer number of a partner program. Other data of the booking is
 * final.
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

export const SHARED_MARKS = ['destinationForAllPax', 'emergencyContactForAllPax'] as const;

/** Only this device knows which data a traveler has entered for all travelers. */
export const restoreSharedMarks = (state: RootState, pnrCode: string, cart: CartPNR): CartPNR =>
  cart.set(
    'travelerInfo',
    cart.travelerInfo.map((traveler) => {
      const filledHere = getEditableFields(state, pnrCode, traveler);
      return traveler.change(
        Object.fromEntries(SHARED_MARKS.map((mark) => [mark, filledHere.includes(mark)])),
      );
    }),
  );

export const markFilledOnDevice = (
  pnrCode: string,
  traveler: FormTraveler,
  filledHere: readonly string[],
) => setFormNotes(getCheckInFormId(PASSENGER_INFO_FORM_ID, pnrCode, traveler), { filledHere });
