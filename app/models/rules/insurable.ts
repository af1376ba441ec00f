import ages from '#/static/seeds/ages.json';

import { ancillaryTypes } from '../cart/ancillaryTypes';
import { getAge } from '../person/getAge';

interface Person {
  paxType?: string | null;
  dateOfBirth?: string | null;
}

/**
 * Infants are insured with nobody. Only the insurance for a whole party ends at a certain age, which counts when it is
 * bought.
 */
export const isInsurable = ({ paxType, dateOfBirth }: Person, product: string): boolean => {
  const isTooOld = (getAge(dateOfBirth) ?? 0) > ages.oldestInsured;
  return paxType !== 'INFANT' && !(product === ancillaryTypes.SVI && isTooOld);
};

/** Where somebody lives, as they have said it. */
interface Residence {
  isLivingInUSA: boolean;
  selectedUSAState?: { value: string } | null | false | '';
}

/** Where the insurer may not sell. */
const RESTRICTED_STATES: readonly string[] = ['NY', 'HI'];

/** One policy covers everybody: all live in the same state, and the insurer may sell there. */
export const isPartyInsurable = (residences: readonly Residence[]): boolean => {
  const [state = '', ...others] = residences.map(({ isLivingInUSA, selectedUSAState }) =>
    isLivingInUSA && selectedUSAState ? selectedUSAState.value : '',
  );
  return (
    residences.length === 0 ||
    (state !== '' && !RESTRICTED_STATES.includes(state) && others.every((one) => one === state))
  );
};
