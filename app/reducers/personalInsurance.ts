import { type ActionWith, createReducer } from './createReducer';

export const SET_UPDATED_PERSONAL_INSURANCE = 'SET_UPDATED_PERSONAL_INSURANCE';
export const SET_PASSENGERS_PERSONALIZED_INSURANCE = 'SET_PASSENGERS_PERSONAL_INSURANCE';
export const SET_SHOW_MODIFY_PERSONAL_INSURANCE = 'SET_SHOW_MODIFY_PERSONAL_INSURANCE';

export interface PersonalInsuranceState {
  /** A choice changed, so the extras step must build the list per passenger anew. */
  updatePersonalInsurance: boolean;
  /** Per passenger, its insurance offers with their checked and visible states. */
  passengersPersonalizedInsurance: unknown[];
  updatedModifyInsurance: boolean;
}

/** Each action's payload holds the one field that it sets. */
const setField = (
  state: PersonalInsuranceState,
  { payload }: ActionWith<{ payload: Partial<PersonalInsuranceState> }>,
): PersonalInsuranceState => ({ ...state, ...payload });

export const personalInsuranceReducer = createReducer<PersonalInsuranceState>()(
  {
    updatePersonalInsurance: false,
    passengersPersonalizedInsurance: [],
    updatedModifyInsurance: false,
  },
  {
    [SET_UPDATED_PERSONAL_INSURANCE]: setField,
    [SET_PASSENGERS_PERSONALIZED_INSURANCE]: setField,
    [SET_SHOW_MODIFY_PERSONAL_INSURANCE]: setField,
  },
);
