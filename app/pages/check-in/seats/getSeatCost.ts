import { formatPurchaseTotal } from '#/components/payment/PurchaseLines';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';

/** What the traveller's seat on a flight still costs: in money, or in words where it costs points. */
export const getSeatCost = (traveler: BookedTraveler, segmentCode: string) => {
  const held = traveler.getSegmentChoice(segmentCode);
  const owed = traveler.getUnpaidSeats().find((seat) => seat === held);
  const points = owed?.getUpgradePointsTotal();
  if (points) return { cost: formatPurchaseTotal(0, points) };
  const price = owed?.getUpgradeCurrencyTotal();
  return { price: price?.total ? price : null };
};
