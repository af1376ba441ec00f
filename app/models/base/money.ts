/** Adds amounts so that the sum is right to the cent. A missing amount counts as nothing. */
export const sumAmounts = (amounts: Iterable<number | null | undefined>): number => {
  let cents = 0;
  for (const amount of amounts) cents += Math.round((amount || 0) * 100);
  return cents / 100;
};

/** What is to be paid: money, points of the rewards programme, or both. */
export interface MoneyAndPoints {
  money: number;
  points: number;
  currencyCode?: string;
}
