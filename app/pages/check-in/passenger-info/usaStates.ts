import { StatesByCountry } from '#/models/forms/states';

interface State {
  text: string;
  value: string;
  otherNames?: readonly string[];
}

/** Territories and the capital: travel insurance asks for a state. */
const NO_STATES = ['AS', 'DC', 'FM', 'GU', 'MH', 'MP', 'PR', 'PW', 'VI'];

/** The fifty states as travel insurance knows them. */
export const ListOfCountryEn: readonly State[] = (StatesByCountry.US ?? []).flatMap(
  ({ value, name, otherNames }) =>
    name && !NO_STATES.includes(value) ? [{ text: name, value, otherNames }] : [],
);
