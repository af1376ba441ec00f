import dayjs, { toDate } from '#/config/dates/dateLibrary';

/** Whoever is older cannot be insured. */
const OLDEST_INSURED = 79;

interface Person {
  paxType?: string | null;
  dateOfBirth?: string | null;
}

/** Infants are insured with nobody, and from a certain age on people aren't either. */
export const isInsurable = ({ paxType, dateOfBirth }: Person): boolean => {
  const isTooOld = dateOfBirth && toDate().diff(dayjs(dateOfBirth), 'year') > OLDEST_INSURED;
  return paxType !== 'INFANT' && !isTooOld;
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
