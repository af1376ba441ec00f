import { MessageFormat } from '#/config/MessageFormat';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';

export const getFarePrice = ({ estimate }: LegFareEstimate, withFee: boolean): string => {
  const { total, subTotal, currencyCode } = estimate?.currency ?? {};
  return MessageFormat.formatPrice(withFee ? total : subTotal, currencyCode);
};

export const getUpgradePrice = (price: number, { estimate }: LegFareEstimate): string =>
  `+${MessageFormat.formatPrice(price, estimate?.currency?.currencyCode)}`;
