import { sumAmounts } from '../base/money';

interface KitPart {
  price: number;
  isChosen: boolean;
}

/**
 * What the chosen parts of a kit cost. They never cost more than the whole kit: whoever would pay as much for some gets
 * all of them.
 */
export const calculateKitPrice = (
  parts: readonly KitPart[],
  wholePrice: number,
): { sum: number; total: number; isWhole: boolean } => {
  const chosen = parts.filter(({ isChosen }) => isChosen);
  const sum = sumAmounts(chosen.map(({ price }) => price));
  const isWhole = chosen.length > 0 && (chosen.length === parts.length || sum >= wholePrice);
  return { sum, total: isWhole ? wholePrice : sum, isWhole };
};
