import { formatPurchaseTotal } from '#/components/payment/PurchaseLines';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';

export const getSeatCost = (traveler: BookedTraveler, segmentCode: string) => {
  const selectedSeat = traveler.getSegmentChoice(segmentCode);
  const unpaidSeat = traveler.getUnpaidSeats().find((seat) => seat === selectedSeat);
  const points = unpaidSeat?.getUpgradePointsTotal();
  if (points) return { cost: formatPurchaseTotal(0, points) };
  const price = unpaidSeat?.getUpgradeCurrencyTotal();
  return { price: price?.total ? price : null };
};
