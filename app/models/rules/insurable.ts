import ages from '#/static/seeds/ages.json';

import { ancillaryTypes } from '../cart/ancillaryTypes';
import { getAge } from '../person/getAge';

interface Person {
  paxType?: string | null;
  dateOfBirth?: string | null;
}

/**
 * Infants are never insured. Only group insurance has an age limit, which applies on the day of
 * purchase.
 */
export const isInsurable = ({ paxType, dateOfBirth }: Person, product: string): boolean => {
  const isTooOld = (getAge(dateOfBirth) ?? 0) > ages.oldestInsured;
  return paxType !== 'INFANT' && !(product === ancillaryTypes.SVI && isTooOld);
};

interface Residence {
  isLivingInUSA: boolean;
  selectedUSAState?: { value: string } | null | false | '';
}

const RESTRICTED_STATES: readonly string[] = ['NY', 'HI'];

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
