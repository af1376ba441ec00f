import { sumAmounts } from '../base/money';

interface KitPart {
  price: number;
  isSelected: boolean;
}

/**
 * Returns the price of the selected parts of a kit. If they cost as much as the whole kit or more,
 * the user gets the whole kit for its price. A `wholePrice` of 0 is unknown.
 */
export const calculateKitPrice = (
  parts: readonly KitPart[],
  wholePrice: number,
): { sum: number; total: number; isFullKit: boolean } => {
  const selected = parts.filter(({ isSelected }) => isSelected);
  const sum = sumAmounts(selected.map(({ price }) => price));
  const isFullKit =
    selected.length > 0 &&
    (selected.length === parts.length || (wholePrice > 0 && sum >= wholePrice));
  return { sum, total: (isFullKit && wholePrice) || sum, isFullKit };
};
