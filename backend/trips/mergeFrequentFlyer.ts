import { getOwnValue, toText } from '../jsonRecords';
import type { Details } from './types';

/** The member numbers of each programme; those of the others are letters and digits. */
const NUMBERS: Record<string, RegExp> = {
  QV: /^\d{1,9}$/,
  VW: /^\d{1,9}$/,
  DL: /^\d{10}$/,
};

const isNumberOf = ({ frequentFlyerProgram, frequentFlyerNumber }: Details): boolean =>
  (getOwnValue(NUMBERS, toText(frequentFlyerProgram)) ?? /^[a-z\d]*$/i).test(
    toText(frequentFlyerNumber),
  );

/** What a traveller has said, with the former programme where the new one has no such member. */
export const mergeFrequentFlyer = (known: Details, told: Details): Details => {
  const { frequentFlyerProgram, frequentFlyerNumber } = known;
  return !told.frequentFlyerNumber || isNumberOf(told)
    ? told
    : { ...told, frequentFlyerProgram, frequentFlyerNumber };
};
