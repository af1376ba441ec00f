import { sumAmounts } from '#/models/base/money';
import { type BookingAncillaryOffer, productOf } from '#/models/booking/bookingOffers';
import { showFlight } from '#/models/booking/bridgePasses';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { priceOfHeld, priceOfKit } from '#/models/booking/extraPrices';
import type { TravelerAncillaryUIModel } from '#/models/booking/TravelerAncillaryUIModel';
import { isHeld, typeOf } from '#/models/booking/travelerExtras';
import {
  carryOnBaggageTypeArray,
  extraBaggageTypeArray,
  extraBagsLightTypeArray,
  specialBaggageTypeArray,
} from '#/models/cart/ancillaryTypes';
import { getTravelersNameToShow } from '#/store/bookingSelectors';

import type { BookingAncillaryBoxTypeEnum } from './boxes';
import { getRoute } from './LegTitle';

const CHECKED_BAGS = [
  ...extraBaggageTypeArray,
  ...extraBagsLightTypeArray,
  ...specialBaggageTypeArray,
];

/** What the cart has of one offer. */
export interface HeldExtra {
  /** Who has it on which flight. What is good for the whole trip has no route. */
  holders: readonly { route: string; names: readonly string[] }[];
  /** What that costs. */
  total: number;
}

const codesOf = (offer: BookingAncillaryOffer, type: BookingAncillaryBoxTypeEnum) => {
  if (type === 'CARRY_ON_BAGGAGE') return carryOnBaggageTypeArray;
  return offer.isBaggageAncillary ? CHECKED_BAGS : [productOf(offer)?.type ?? ''];
};

/** MEX → CUN, of a flight's or a leg's code. */
const getRouteOf = (
  cart: BookingShoppingCartUIModel,
  { segmentCode, legCode }: TravelerAncillaryUIModel,
): string => {
  if (segmentCode) return showFlight(segmentCode, cart);
  const leg = (cart.fareChoices?.collection.toArray() ?? []).findIndex(
    ({ segments }) => legCode && segments?.legCode === legCode,
  );
  return leg < 0 ? '' : getRoute(cart, leg);
};

/** The codes of the legs, each before its flights, in the order in which they are flown. */
const listFlown = (cart: BookingShoppingCartUIModel) =>
  (cart.fareChoices?.collection.toArray() ?? []).flatMap(({ segments }) => [
    segments?.legCode,
    ...(segments?.collection.map(({ segmentCode }) => segmentCode) ?? []),
  ]);

/** An insurance in a kit that is not complete stands among the insurances. */
const priceOfHeldKit = (traveler: BookingTravelerUIModel): number => {
  const kit = traveler.getAncillaries().find(({ options }) => options?.length);
  if (!kit) return 0;
  const { total, isWhole } = priceOfKit(kit);
  if (isWhole) return total;
  return priceOfKit(kit, (part) => isHeld(part) && !part.ancillary.isTravelInsuranceAncillary)
    .total;
};

/** Who has what the offer sells, on which flights, and what that costs; nothing where nobody has it. */
export const findHeld = (
  cart: BookingShoppingCartUIModel,
  offer: BookingAncillaryOffer,
  type: BookingAncillaryBoxTypeEnum = 'GENERAL_ANCILLARY',
): HeldExtra | undefined => {
  const travelers = cart.getTravelersCollection() ?? [];
  if (offer.isZondaKitAncillary) {
    const holders = travelers.filter((one) => one.hasAncillaryItem(offer));
    const total = sumAmounts(holders.map(priceOfHeldKit));
    const names = getTravelersNameToShow(holders);
    return names.length > 0 ? { holders: [{ route: '', names }], total } : undefined;
  }
  const codes = codesOf(offer, type);
  const flown = listFlown(cart);
  const items = travelers
    .flatMap((traveler) =>
      traveler
        .getAncillaries()
        .filter((item) => isHeld(item) && codes.includes(typeOf(item) ?? ''))
        .map((item) => ({
          route: getRouteOf(cart, item),
          place: flown.indexOf(item.segmentCode || item.legCode),
          traveler,
          price: priceOfHeld(item, traveler),
        })),
    )
    .sort((one, other) => one.place - other.place);
  const holdersOn = (route: string) =>
    travelers.filter((one) => items.some((item) => item.traveler === one && item.route === route));
  return items.length > 0
    ? {
        holders: [...new Set(items.map(({ route }) => route))].map((route) => ({
          route,
          names: getTravelersNameToShow(holdersOn(route)),
        })),
        total: sumAmounts(items.map(({ price }) => price)),
      }
    : undefined;
};
