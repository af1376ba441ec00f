export interface Weight {
  weight?: number | null;
  unit?: string | null;
}

/** The product that lets a carry-on bag weigh more. */
export const HEAVIER_CARRY_ON = '07X';

/** By how much, once that is bought. */
export const MORE_CARRY_ON: readonly Weight[] = [
  { weight: 5, unit: 'kg' },
  { weight: 11, unit: 'lb' },
];

/** The airline writes its units both ways. */
export const findWeight = (weights: readonly Weight[], unit: 'kg' | 'lb') =>
  weights.find((one) => one.unit?.toLowerCase() === unit)?.weight;

/** How heavy a bag may be in both systems, the one of the market first: "25 kg/55 lb". */
export const writeWeights = (weights: readonly Weight[], storefront: string): string => {
  const write = (unit: 'kg' | 'lb') => {
    const weight = findWeight(weights, unit);
    return weight ? [`${weight} ${unit}`] : [];
  };
  const parts = [...write('kg'), ...write('lb')];
  return (storefront === 'us' ? parts.reverse() : parts).join('/');
};

/** How much more a heavier carry-on bag may weigh: "+5 kg/11 lb". */
export const writeMoreCarryOn = (storefront: string): string =>
  `+${writeWeights(MORE_CARRY_ON, storefront)}`;
