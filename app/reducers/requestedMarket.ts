/**
 * Reduces a request to its storefront and language, and compares two by both; fields missing on
 * both sides match.
 */
export interface RequestedMarket {
  storefront?: string;
  language?: string;
}

export const pickMarket = ({ storefront, language }: RequestedMarket): RequestedMarket => ({
  storefront,
  language,
});

export const isSameMarket = (a: RequestedMarket, b: RequestedMarket): boolean =>
  a.storefront === b.storefront && a.language === b.language;
