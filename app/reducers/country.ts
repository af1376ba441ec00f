import type { Country } from '#/services/content/sanitizers';

import { ActionTypes } from './asyncActionTypes';
import { OFFER_BUILT_IN_DATA } from './builtInActionTypes';
import { type ActionWith, createReducer } from './createReducer';

interface CountryState {
  loading: boolean;
  countryContent: Country[];
  language?: string;
  /** Language of the last request. Responses in other languages are ignored. */
  asked?: string;
}

const FIRST_COUNTRIES = ['MX', 'US'];

const sortForPicker = (countries: Country[]): Country[] => [
  ...FIRST_COUNTRIES.flatMap((code) => countries.find(({ value }) => value === code) ?? []),
  ...countries.filter(({ value }) => !FIRST_COUNTRIES.includes(value)),
];

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_CMS_COUNTRIES;

export default createReducer<CountryState>()(
  { loading: false, countryContent: [] },
  {
    [START]: (state, { language }: ActionWith<{ language?: string }>) => ({
      ...state,
      loading: true,
      asked: language,
    }),
    [SUCCESS]: (
      state,
      { result, language }: ActionWith<{ result: Country[]; language?: string }>,
    ) =>
      language === state.asked
        ? { ...state, countryContent: sortForPicker(result), language, loading: false }
        : state,
    [OFFER_BUILT_IN_DATA]: (state, { countries }: ActionWith<{ countries: Country[] }>) =>
      state.countryContent.length ? state : { ...state, countryContent: sortForPicker(countries) },
    [FAIL]: (state) => ({ ...state, loading: false }),
  },
);
