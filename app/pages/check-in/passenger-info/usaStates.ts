import { StatesByCountry } from '#/models/forms/states';

interface State {
  text: string;
  value: string;
  otherNames?: readonly string[];
}

/**
 * The capital and the territories. They are left out, because the travel insurance asks for a
 * state.
 */
const NON_STATE_CODES = ['AS', 'DC', 'FM', 'GU', 'MH', 'MP', 'PR', 'PW', 'VI'];

export const ListOfCountryEn: readonly State[] = (StatesByCountry.US ?? []).flatMap(
  ({ value, name, otherNames }) =>
    name && !NON_STATE_CODES.includes(value) ? [{ text: name, value, otherNames }] : [],
);
