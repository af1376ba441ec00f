import { StatesByCountry } from '#/models/forms/states';

interface State {
  text: string;
  value: string;
}

/** The states as travel insurance knows them. Both lists are kept by these very words. */
export const ListOfCountryEs: readonly State[] = Object.entries({
  AL: 'Alabama',
  AK: 'Alaska',
  AZ: 'Arizona',
  AR: 'Arkansas',
  CA: 'California',
  NC: 'Carolina del Norte',
  SC: 'Carolina del Sur',
  CO: 'Colorado',
  CT: 'Connecticut',
  ND: 'Dakota del Norte',
  SD: 'Dakota del Sur',
  DE: 'Delaware',
  FL: 'Florida',
  GA: 'Georgia',
  HI: 'Hawái',
  ID: 'Idaho',
  IL: 'Illinois',
  IN: 'Indiana',
  IA: 'Iowa',
  KS: 'Kansas',
  KY: 'Kentuchy',
  LA: 'Luisiana',
  ME: 'Maine',
  MD: 'Maryland',
  MA: 'Massachusetts',
  MI: 'Michigan',
  MN: 'Minnesota',
  MS: 'Mississippi',
  MO: 'Misuri',
  MT: 'Montana',
  NE: 'Nebraska',
  NV: 'Nevada',
  NJ: 'Nueva Jersey',
  NY: 'Nueva York',
  NH: 'Nueva Hampshire',
  NM: 'Nuevo México',
  OH: 'Ohio',
  OK: 'Oklahoma',
  OR: 'Oregón',
  PA: 'Pensilvania',
  RI: 'Rhode Island',
  TN: 'Tennessee',
  TX: 'Texas',
  UT: 'Utah',
  VT: 'Vermont',
  VA: 'Virginia',
  WV: 'Virginia Occidental',
  WA: 'Washington',
  WI: 'Wisconsin',
  WY: 'Wyoming',
}).map(([value, text]) => ({ text, value }));

const ENGLISH: Readonly<Record<string, string | undefined>> = {
  NC: 'North Carolina',
  SC: 'South Carolina',
  ND: 'North Dakota',
  SD: 'South Dakota',
  NJ: 'New Jersey',
  NY: 'New York',
  NH: 'New Hampshire',
  NM: 'New Mexico',
  WV: 'West Virginia',
};

export const ListOfCountryEn: readonly State[] = ListOfCountryEs.map(({ text, value }) => ({
  text: ENGLISH[value] ?? text,
  value,
}));

/** The Spanish names where the list has them misspelt. */
const CORRECTED: Readonly<Record<string, string | undefined>> = { KY: 'Kentucky' };

/** The name by which its people know a state, and the Spanish one where it is another: both can be searched. */
const nameState = ({ value, text }: State): string => {
  const spanish = CORRECTED[value] ?? text;
  const own = StatesByCountry.US?.find((state) => state.value === value)?.name ?? spanish;
  return own === spanish ? own : `${own} · ${spanish}`;
};

export const getUsaStateOptions = () =>
  ListOfCountryEs.map((state) => ({
    key: state.value,
    value: state.value,
    text: nameState(state),
  }));
