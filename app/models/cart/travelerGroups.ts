import { extraBaggageTypeArray } from './ancillaryTypes';
import type { BaseTraveler, TravelerSeat } from './BaseTraveler';
import type { TravelerTag } from './CabinUpgradeAncillaryUIModel';
import { SeatUpgradeTypes } from './seatClasses';
import type { TravelerAncillary } from './travelerAncillaries';

export type Grouped<Item> = Record<string, Record<string, Item[]>>;

const addToGroup = <Item>(groups: Grouped<Item>, name: string, kind: string, item: Item): void => {
  const kinds = (groups[name] ??= {});
  (kinds[kind] ??= []).push(item);
};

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
      addToGroup(groups, item.legCode || 'all', kind, item.set('travelerData', travelerData));
    }
  });
  return groups;
}

export function groupSeatUpgradesBySegment(
  travelers: readonly BaseTraveler[],
): Grouped<TravelerSeat> {
  const groups: Grouped<TravelerSeat> = {};
  travelers.forEach((traveler, index) => {
    const travelerData: TravelerTag = { index, name: traveler.getTravelerName() };
    for (const seat of traveler.getAllSeats()) {
      const { seatChoice, seatSelectionFee, segmentCode = '' } = seat;
      const type = seatChoice && 'seatUpgradeType' in seatChoice && seatChoice.seatUpgradeType;
      if (!type && !seatSelectionFee) continue;
      const kind = type || SeatUpgradeTypes.SEAT_SELECTION_FEE;
      addToGroup(groups, segmentCode, kind, { ...seat, travelerData });
    }
  });
  return groups;
}
