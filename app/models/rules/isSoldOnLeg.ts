interface PricedProduct {
  currencyPerLegArray?: readonly { legCode?: string }[] | null;
}

/**
 * A list of prices leaves out the legs whose fare does not sell the product. Without a list, one
 * price counts for all legs.
 */
export const isSoldOnLeg = ({ currencyPerLegArray }: PricedProduct, legCode: string): boolean =>
  !currencyPerLegArray?.length || currencyPerLegArray.some((price) => price.legCode === legCode);
