/** The market and language for which content was asked last. What comes for others comes too late. */
export interface AskedMarket {
  storefront?: string;
  language?: string;
}

export const pickMarket = ({ storefront, language }: AskedMarket): AskedMarket => ({
  storefront,
  language,
});

export const isSameMarket = (one: AskedMarket, other: AskedMarket): boolean =>
  one.storefront === other.storefront && one.language === other.language;
