import { ancillaryTypes } from '#/models/cart/ancillaryTypes';

import { copyWith } from './copyWith';

/** What the content service says of an extra, with its place among the extras. */
export type BookingExtraText = { type: string; order: number; [field: string]: unknown };

/** An offer of the booking's extras, of whichever kind. */
export interface BookingOffer {
  type?: string;
  isBaggageAncillary?: boolean;
  isUpgradeAncillary?: boolean;
  ancillary?: { type?: string };
  cms?: BookingExtraText | null;
  carryOnBaggageCmsInfo?: BookingExtraText;
  documentedBaggageCmsInfo?: BookingExtraText;
}

export interface BookingExtraTexts {
  ancillaries?: readonly { ancillary: { type: string } }[];
}

const CARRY_ON_CODES = ['0CZ', '0MJ'];

const getOrder = ({ cms }: BookingOffer) => cms?.order ?? Infinity;

/** Answers the offers with their texts, in the content service's order; those without go last. */
export function describeBookingOffers<Offers extends { collection: readonly BookingOffer[] }>(
  offers: Offers,
  answer?: BookingExtraTexts,
): Offers {
  const texts = new Map<string | undefined, BookingExtraText>(
    answer?.ancillaries?.map(({ ancillary }, order) => [ancillary.type, { ...ancillary, order }]),
  );
  const bagText = texts.get(ancillaryTypes.MSB);
  const carryOnText = CARRY_ON_CODES.map((code) => texts.get(code)).find(Boolean);

  const describe = (offer: BookingOffer): BookingOffer => {
    if (offer.isBaggageAncillary) {
      return copyWith(offer, {
        cms: bagText ?? null,
        carryOnBaggageCmsInfo: carryOnText,
        documentedBaggageCmsInfo: bagText,
      });
    }
    const type = offer.isUpgradeAncillary ? offer.type : offer.ancillary?.type;
    return type ? copyWith(offer, { cms: texts.get(type) ?? null }) : offer;
  };

  const collection = offers.collection
    .map(describe)
    .sort((one, other) => getOrder(one) - getOrder(other) || 0);
  return copyWith<{ collection: readonly BookingOffer[] }>(offers, { collection }) as Offers;
}
