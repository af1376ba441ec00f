import {
  logAddToCartPRI,
  logProductImpression,
  logRemoveFromCartPRI,
} from '#/analytics/priorityBoarding';
import type { PriorityBoardingSegment } from '#/components/extras/priority-boarding';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

interface PriorityOffer {
  pnr: PNRUIModel;
  product: AncillaryUIModel;
  /** As the cart stands. */
  segments: readonly PriorityBoardingSegment[];
}

const getProductParameters = (
  { pnr, product }: PriorityOffer,
  segment: PriorityBoardingSegment,
) => ({
  name: 'Priority Boarding',
  id: product.type ?? '',
  currencyCode: segment.currencyCode,
  price: segment.total,
  tax: segment.totalTax,
  pnr,
  segment,
});

/** Tells that it was on offer, whether there is a card for it or not. */
export const trackPriorityImpression = (
  pnr: PNRUIModel,
  leg: BookedLegUIModel,
  product: AncillaryUIModel,
) => {
  const { departureAirportCode, arrivalAirportCode, segments } = leg;
  const { total, totalTax, currencyCode } = product.currency;
  logProductImpression({
    name: 'Beneficios Priority',
    id: product.type ?? '',
    currencyCode,
    price: total,
    tax: totalTax,
    pnr,
    segment: {
      departure: departureAirportCode ?? '',
      arrival: arrivalAirportCode ?? '',
      fareFamily: [...segments][0]?.fareFamily,
    },
  });
};

/** Tells which flights were added, and which were given back. */
export const trackPrioritySelection = (
  shown: PriorityOffer,
  chosen: readonly PriorityBoardingSegment[],
): void => {
  for (const [index, segment] of chosen.entries()) {
    if (segment.isCheck === shown.segments[index]?.isCheck) continue;
    const report = segment.isCheck ? logAddToCartPRI : logRemoveFromCartPRI;
    report(getProductParameters(shown, segment));
  }
};
