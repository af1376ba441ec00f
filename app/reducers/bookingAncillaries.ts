import {
  AncillaryOfferCollectionUIModel,
  BaggageAncillaryOfferUIModel,
  type BookingAncillaryOffer,
  type AncillaryContent,
  getOfferProduct,
  SeatUpgradeAncillaryOfferUIModel,
} from '#/models/booking/bookingOffers';
import { ancillaryTypes } from '#/models/cart/ancillaryTypes';

export interface BookingExtraTexts {
  ancillaries?: readonly { ancillary: Omit<AncillaryContent, 'order'> }[];
}

const CARRY_ON_CODES = ['0CZ', '0MJ'];

const getOrder = ({ cms }: BookingAncillaryOffer) => cms?.order ?? Infinity;

export function describeBookingOffers(
  offers: AncillaryOfferCollectionUIModel,
  response?: BookingExtraTexts,
): AncillaryOfferCollectionUIModel {
  const texts = new Map<string | null, AncillaryContent>(
    response?.ancillaries?.map(({ ancillary }, order) => [ancillary.type, { ...ancillary, order }]),
  );
  const bagText = texts.get(ancillaryTypes.MSB);
  const carryOnText = CARRY_ON_CODES.map((code) => texts.get(code)).find(Boolean);

  const describe = (offer: BookingAncillaryOffer): BookingAncillaryOffer => {
    if (offer instanceof BaggageAncillaryOfferUIModel) {
      return offer.change({
        cms: bagText ?? null,
        carryOnBaggageCmsInfo: carryOnText,
        documentedBaggageCmsInfo: bagText,
      });
    }
    return offer instanceof SeatUpgradeAncillaryOfferUIModel
      ? offer.set('cms', texts.get(offer.type) ?? null)
      : offer.set('cms', texts.get(getOfferProduct(offer)?.type ?? null) ?? null);
  };

  return new AncillaryOfferCollectionUIModel({
    collection: offers.collection.map(describe).sort((a, b) => getOrder(a) - getOrder(b) || 0),
  });
}
