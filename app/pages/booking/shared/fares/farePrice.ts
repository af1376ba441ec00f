import { MessageFormat } from '#/config/MessageFormat';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';

/** Without the airport fee where the traveller wants to see the prices so. */
export const getFarePrice = ({ estimate }: LegFareEstimate, withFee: boolean): string => {
  const { total, subTotal, currencyCode } = estimate?.currency ?? {};
  return MessageFormat.formatPrice(withFee ? total : subTotal, currencyCode);
};

/** What the flexible form of a fare costs more. */
export const getUpgradePrice = (price: number, { estimate }: LegFareEstimate): string =>
  `+${MessageFormat.formatPrice(price, estimate?.currency?.currencyCode)}`;
