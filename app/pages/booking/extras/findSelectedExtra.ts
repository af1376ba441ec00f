import { sumAmounts } from '#/models/base/money';
import { type BookingAncillaryOffer, getOfferProduct } from '#/models/booking/bookingOffers';
import { formatLegRoute, formatSegmentRoute } from '#/models/booking/bridgePasses';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { getAncillaryPrice, getKitPrice } from '#/models/booking/ancillaryPrices';
import type { TravelerAncillaryUIModel } from '#/models/booking/TravelerAncillaryUIModel';
import { isSelected, getAncillaryType } from '#/models/booking/ancillarySelection';
import {
  carryOnBaggageTypeArray,
  extraBaggageTypeArray,
  extraBagsLightTypeArray,
  specialBaggageTypeArray,
} from '#/models/cart/ancillaryTypes';
import { getTravelersNameToShow } from '#/store/booking/bookingSelectors';

import type { BookingAncillaryBoxTypeEnum } from './ancillaryBoxes';

const CHECKED_BAGS = [
  ...extraBaggageTypeArray,
  ...extraBagsLightTypeArray,
  ...specialBaggageTypeArray,
];

export interface SelectedExtra {
  /** The travelers who have the extra. Extras for the whole trip have an empty route. */
  travelersByRoute: readonly { route: string; names: readonly string[] }[];
  total: number;
}

const getProductCodes = (offer: BookingAncillaryOffer, type: BookingAncillaryBoxTypeEnum) => {
  if (type === 'CARRY_ON_BAGGAGE') return carryOnBaggageTypeArray;
  return offer.isBaggageAncillary ? CHECKED_BAGS : [getOfferProduct(offer)?.type ?? ''];
};

const getExtraRoute = (
  cart: BookingShoppingCartUIModel,
  { segmentCode, legCode }: TravelerAncillaryUIModel,
): string => {
  if (segmentCode) return formatSegmentRoute(segmentCode, cart);
  const leg = (cart.fareChoices?.collection.toArray() ?? []).findIndex(
    ({ segments }) => legCode && segments?.legCode === legCode,
  );
  return leg < 0 ? '' : formatLegRoute(cart, leg);
};

const getLegAndSegmentCodes = (cart: BookingShoppingCartUIModel) =>
  (cart.fareChoices?.collection.toArray() ?? []).flatMap(({ segments }) => [
    segments?.legCode,
    ...(segments?.collection.map(({ segmentCode }) => segmentCode) ?? []),
  ]);

/** If the kit is incomplete, its insurance is left out, as it is shown among the insurances. */
const getTravelerKitPrice = (traveler: BookingTravelerUIModel): number => {
  const kit = traveler.getAncillaries().find(({ options }) => options?.length);
  if (!kit) return 0;
  const { total, isFullKit } = getKitPrice(kit);
  if (isFullKit) return total;
  return getKitPrice(kit, (part) => isSelected(part) && !part.ancillary.isTravelInsuranceAncillary)
    .total;
};

export const findSelectedExtra = (
  cart: BookingShoppingCartUIModel,
  offer: BookingAncillaryOffer,
  type: BookingAncillaryBoxTypeEnum = 'GENERAL_ANCILLARY',
): SelectedExtra | undefined => {
  const travelers = cart.getTravelersCollection() ?? [];
  if (offer.isZondaKitAncillary) {
    const holders = travelers.filter((traveler) => traveler.hasAncillaryItem(offer));
    const total = sumAmounts(holders.map(getTravelerKitPrice));
    const names = getTravelersNameToShow(holders);
    return names.length > 0 ? { travelersByRoute: [{ route: '', names }], total } : undefined;
  }
  const codes = getProductCodes(offer, type);
  const codesInOrder = getLegAndSegmentCodes(cart);
  const items = travelers
    .flatMap((traveler) =>
      traveler
        .getAncillaries()
        .filter((item) => isSelected(item) && codes.includes(getAncillaryType(item) ?? ''))
        .map((item) => ({
          route: getExtraRoute(cart, item),
          place: codesInOrder.indexOf(item.segmentCode || item.legCode),
          traveler,
          price: getAncillaryPrice(item, traveler),
        })),
    )
    .sort((a, b) => a.place - b.place);
  const getTravelersOnRoute = (route: string) =>
    travelers.filter((traveler) =>
      items.some((item) => item.traveler === traveler && item.route === route),
    );
  return items.length > 0
    ? {
        travelersByRoute: [...new Set(items.map(({ route }) => route))].map((route) => ({
          route,
          names: getTravelersNameToShow(getTravelersOnRoute(route)),
        })),
        total: sumAmounts(items.map(({ price }) => price)),
      }
    : undefined;
};
