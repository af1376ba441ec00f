/** The market and language for which content was asked last. What comes for others comes too late. */
export interface RequestedMarket {
  storefront?: string;
  language?: string;
}

export const pickMarket = ({ storefront, language }: RequestedMarket): RequestedMarket => ({
  storefront,
  language,
});

export const isSameMarket = (one: RequestedMarket, other: RequestedMarket): boolean =>
  one.storefront === other.storefront && one.language === other.language;
