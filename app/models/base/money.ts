/** Adds amounts without rounding errors, exact to the cent. A missing amount counts as 0. */
export const sumAmounts = (amounts: Iterable<number | null | undefined>): number => {
  let cents = 0;
  for (const amount of amounts) cents += Math.round((amount || 0) * 100);
  return cents / 100;
};

export interface MoneyAndPoints {
  money: number;
  points: number;
  currencyCode?: string;
}
