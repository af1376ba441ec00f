import {
  cabinUpgradeAncillaryTypesArray,
  extraBaggageTypeArray,
  extraBagsLightTypeArray,
  specialBaggageTypeArray,
} from '../cart/ancillaryTypes';

interface Product {
  type?: string | null;
}

interface SelectedItem extends Product {
  ancillary?: Product | null;
  quantity: number | null;
  /** True for an upgrade also if the airline does not name its product. */
  isCabinUpgradeAncillary?: boolean;
  /** The parts of a kit. */
  options?: readonly { ancillary: Product; quantity: number }[] | null;
}

interface SelectedSeat {
  segmentCode?: string | null;
  getSeatCode: () => string | null | undefined;
}

/** A traveler of any cart, with everything that was selected or bought for them. */
interface Buyer {
  id?: string | null;
  getTravelerName: () => string;
  seats: () => readonly SelectedSeat[];
  getAncillaries: () => readonly SelectedItem[];
  freeBaggageAllowancePerLegsArray?:
    readonly { freeBaggageAllowance?: { checked?: number } | null }[] | null;
}

/** An item that was selected, but is missing in the cart that the server has returned. */
export interface LostItem {
  reason: 'SEAT_TAKEN' | 'BAG_DROP_CLOSED' | 'UNAVAILABLE';
  /** The seat, or the code of the product. */
  code: string;
  travelerName: string;
}

const BAG_CODES = [...extraBaggageTypeArray, ...extraBagsLightTypeArray];
const BAG = BAG_CODES[0]!;

/**
 * Returns one code for all numbered bags, because a cart that was sent with a second bag can come back
 * with a third one in its place.
 */
const toProductCode = ({ type }: Product): string =>
  BAG_CODES.includes(type ?? '') ? BAG : (type ?? '');

const isSelected = ({ quantity }: { quantity: number | null }): boolean => (quantity ?? 0) > 0;

/** Lists each piece. Cabin upgrades are left out, because they come and go with the seats. */
const listProducts = (traveler: Buyer): string[] => {
  const items = traveler.getAncillaries().filter(isSelected);
  const pieces = items
    .filter(({ options }) => !options?.length)
    .flatMap((item) => {
      const code = toProductCode(item.ancillary ?? item);
      const isUpgrade =
        item.isCabinUpgradeAncillary || cabinUpgradeAncillaryTypesArray.includes(code);
      return isUpgrade ? [] : Array.from({ length: item.quantity ?? 0 }, () => code);
    });
  const kitParts = items
    .flatMap(({ options }) => options ?? [])
    .filter(isSelected)
    .map(({ ancillary }) => toProductCode(ancillary));
  return [...pieces, ...kitParts.filter((part) => !pieces.includes(part))];
};

const countIncludedBags = ({ freeBaggageAllowancePerLegsArray: legs }: Buyer): number =>
  (legs ?? []).reduce((sum, leg) => sum + (leg.freeBaggageAllowance?.checked ?? 0), 0);

/** Bags that a better fare or cabin now includes replace those that were selected. */
const listNewlyIncludedBags = (sent: Buyer, saved: Buyer): string[] =>
  Array.from(
    { length: Math.max(0, countIncludedBags(saved) - countIncludedBags(sent)) },
    () => BAG,
  );

/** Returns the entries of `sent` that `saved` does not have, or has less often. */
const findMissing = (sent: readonly string[], saved: readonly string[]): string[] => {
  const rest = [...saved];
  return sent.filter((entry) => {
    const index = rest.indexOf(entry);
    if (index >= 0) rest.splice(index, 1);
    return index < 0;
  });
};

const listSeats = (traveler?: Buyer): string[] =>
  (traveler?.seats() ?? []).flatMap((seat) => {
    const code = seat.getSeatCode();
    return code ? `${seat.segmentCode} ${code}` : [];
  });

const getSeatCode = (seat: string): string => seat.slice(seat.lastIndexOf(' ') + 1);

/**
 * Compares the travelers of a cart that was sent with those that the server has returned. The
 * server gives no reason, and most often no warning either, when it leaves something out.
 */
export const findLostItems = (
  sent: Iterable<Buyer>,
  saved: Iterable<Buyer>,
  isBagDropClosed = false,
): LostItem[] => {
  const getReason = (code: string): LostItem['reason'] =>
    isBagDropClosed && [BAG, ...specialBaggageTypeArray].includes(code)
      ? 'BAG_DROP_CLOSED'
      : 'UNAVAILABLE';
  const savedTravelers = [...saved];
  return [...sent].flatMap((traveler) => {
    const savedTraveler = savedTravelers.find(({ id }) => id === traveler.id);
    const travelerName = traveler.getTravelerName();
    const seats = findMissing(listSeats(traveler), listSeats(savedTraveler));
    const products = findMissing(
      listProducts(traveler),
      savedTraveler
        ? [...listProducts(savedTraveler), ...listNewlyIncludedBags(traveler, savedTraveler)]
        : [],
    );
    return [
      ...seats.map(
        (seat) => ({ reason: 'SEAT_TAKEN', code: getSeatCode(seat), travelerName }) as const,
      ),
      ...products.map((code) => ({ reason: getReason(code), code, travelerName })),
    ];
  });
};
