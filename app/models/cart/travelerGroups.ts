import { extraBaggageTypeArray } from './ancillaryTypes';
import type { BaseTraveler, TravelerSeat } from './BaseTraveler';
import type { TravelerTag } from './CabinUpgradeAncillaryUIModel';
import { SeatUpgradeTypes } from './seatClasses';
import type { TravelerAncillary } from './travelerAncillaries';

/** Lists of items by their place and, there, by their kind. */
export type Grouped<Item> = Record<string, Record<string, Item[]>>;

const group = <Item>(groups: Grouped<Item>, name: string, kind: string, item: Item): void => {
  const kinds = (groups[name] ??= {});
  (kinds[kind] ??= []).push(item);
};

/** The items to pay by leg ("all" for those of the whole trip) and product; extra bags together. */
export function groupAncillariesByLeg(
  travelers: readonly BaseTraveler[],
): Grouped<TravelerAncillary> {
  const groups: Grouped<TravelerAncillary> = {};
  travelers.forEach((traveler, index) => {
    const travelerData: TravelerTag = { index, name: traveler.getTravelerName() };
    for (const item of traveler.getUnpaidAncillaries()) {
      const type = item.getType();
      const isExtraBag = Boolean(item.legCode) && extraBaggageTypeArray.includes(type);
      const kind = isExtraBag ? extraBaggageTypeArray[0]! : type;
      group(groups, item.legCode || 'all', kind, item.set('travelerData', travelerData));
    }
  });
  return groups;
}

/** The seats that cost something, by flight and kind. */
export function groupSeatUpgradesBySegment(
  travelers: readonly BaseTraveler[],
): Grouped<TravelerSeat> {
  const groups: Grouped<TravelerSeat> = {};
  travelers.forEach((traveler, index) => {
    const travelerData: TravelerTag = { index, name: traveler.getTravelerName() };
    for (const held of traveler.getAllSeats()) {
      const { seatChoice, seatSelectionFee, segmentCode = '' } = held;
      const type = seatChoice && 'seatUpgradeType' in seatChoice && seatChoice.seatUpgradeType;
      if (!type && !seatSelectionFee) continue;
      const kind = type || SeatUpgradeTypes.SEAT_SELECTION_FEE;
      group(groups, segmentCode, kind, { ...held, travelerData });
    }
  });
  return groups;
}
