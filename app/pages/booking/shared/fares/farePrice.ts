import { MessageFormat } from '#/config/MessageFormat';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';

/** If the price without the airport fee is unknown, returns the full one. */
export const getEstimatedPrice = (
  fare: LegFareEstimate | null | undefined,
  withFee: boolean,
): number | null => {
  const { total, subTotal } = fare?.estimate?.currency ?? {};
  return (withFee ? total : (subTotal ?? total)) ?? null;
};

export const getFarePrice = (fare: LegFareEstimate, withFee: boolean): string =>
  MessageFormat.formatPrice(
    getEstimatedPrice(fare, withFee),
    fare.estimate?.currency?.currencyCode,
  );

export const getUpgradePrice = (price: number, { estimate }: LegFareEstimate): string =>
  `+${MessageFormat.formatPrice(price, estimate?.currency?.currencyCode)}`;
