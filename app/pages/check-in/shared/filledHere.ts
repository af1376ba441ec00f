import { PASSENGER_INFO_FORM_ID } from '#/models/booking/formIds';
import type { FormTraveler } from '#/models/cart/BookedInfantUIModel';
import { isDirty } from '#/models/forms/formRecord';
import { getTravelerForm } from '#/models/forms/travelerForm';
import { change, getFormValues, initialize } from '#/reducers/form';
import type { AppThunk, RootState } from '#/store/asyncActions';

/**
 * What of a traveller was filled in on this phone: whoever has mistyped it can mend it, unlike what the booking tells.
 * The traveller's own form remembers it.
 */
export const getFilledHere = (
  state: RootState,
  pnrCode: string,
  traveler: FormTraveler,
): readonly string[] => {
  const form = getTravelerForm(PASSENGER_INFO_FORM_ID, pnrCode, traveler);
  const { filledHere = [] } = getFormValues(state, form) as { filledHere?: readonly string[] };
  return filledHere;
};

export const noteFilledHere =
  (pnrCode: string, traveler: FormTraveler, fields: readonly string[]): AppThunk<void> =>
  (dispatch, getState) => {
    const state = getState();
    const form = getTravelerForm(PASSENGER_INFO_FORM_ID, pnrCode, traveler);
    const filledHere = [...new Set([...getFilledHere(state, pnrCode, traveler), ...fields])];
    const held = state.form[form];
    // What is typed there, and not saved yet, stays so.
    if (held && isDirty(held)) dispatch(change(form, 'filledHere', filledHere));
    else dispatch(initialize(form, { ...held?.values, filledHere }));
  };
