/*
 * Lets newly entered details win unless their member number breaks the format of its program; then
 * the known program and number come back as a pair.
 */
import { getOwnValue, toText } from '../jsonRecords';
import type { Details } from './types';

/** Formats of member numbers. Other programs use letters and digits. */
const NUMBERS: Record<string, RegExp> = {
  QV: /^\d{1,9}$/,
  VW: /^\d{1,9}$/,
  DL: /^\d{10}$/,
};

const hasValidNumber = ({ frequentFlyerProgram, frequentFlyerNumber }: Details): boolean =>
  (getOwnValue(NUMBERS, toText(frequentFlyerProgram)) ?? /^[a-z\d]*$/i).test(
    toText(frequentFlyerNumber),
  );

export const mergeFrequentFlyer = (known: Details, entered: Details): Details => {
  const { frequentFlyerProgram, frequentFlyerNumber } = known;
  // An empty number is accepted, so a known one can be removed.
  return !entered.frequentFlyerNumber || hasValidNumber(entered)
    ? entered
    : { ...entered, frequentFlyerProgram, frequentFlyerNumber };
};
