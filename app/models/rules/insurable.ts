import ages from '#/static/seeds/ages.json';

import { ancillaryTypes } from '../cart/ancillaryTypes';
import { getAge } from '../person/getAge';

interface Person {
  paxType?: string | null;
  dateOfBirth?: string | null;
  /** Where the traveler lives in the USA, if the booking has it. */
  stateCode?: string | null;
}

/** The insurance company may not sell group insurance to residents of these states. */
const RESTRICTED_STATES: readonly string[] = ['NY', 'HI'];

/**
 * Infants and travelers above an age are never insured. The age counts on the day of purchase. Only
 * group insurance is restricted by state.
 */
export const isInsurable = (
  { paxType, dateOfBirth, stateCode }: Person,
  product: string,
): boolean => {
  if (paxType === 'INFANT' || (getAge(dateOfBirth) ?? 0) > ages.oldestInsured) return false;
  return product !== ancillaryTypes.SVI || !RESTRICTED_STATES.includes(stateCode ?? '');
};

interface Residence {
  isLivingInUSA: boolean;
  selectedUSAState?: { value: string } | null | false | '';
}

/**
 * True if one policy can cover all travelers. They must all live in the same state of the USA, and
 * the insurance company must be allowed to sell there.
 */
export const isGroupInsurable = (residences: readonly Residence[]): boolean => {
  const [state = '', ...others] = residences.map(({ isLivingInUSA, selectedUSAState }) =>
    isLivingInUSA && selectedUSAState ? selectedUSAState.value : '',
  );
  return (
    residences.length === 0 ||
    (state !== '' &&
      !RESTRICTED_STATES.includes(state) &&
      others.every((otherState) => otherState === state))
  );
};
