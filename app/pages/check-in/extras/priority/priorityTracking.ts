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

export const trackPrioritySelection = (
  offer: PriorityOffer,
  selection: readonly PriorityBoardingSegment[],
): void => {
  for (const [index, segment] of selection.entries()) {
    if (segment.isCheck === offer.segments[index]?.isCheck) continue;
    const logChange = segment.isCheck ? logAddToCartPRI : logRemoveFromCartPRI;
    logChange(getProductParameters(offer, segment));
  }
};
