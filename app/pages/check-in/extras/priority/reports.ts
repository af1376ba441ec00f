import {
  logAddToCartPRI,
  logProductImpression,
  logRemoveFromCartPRI,
} from '#/analytics/priorityBoarding';
import type { PriorityBoardingSegment } from '#/components/extras/priority-boarding';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

interface Shown {
  pnr: PNRUIModel;
  product: AncillaryUIModel;
  /** As the cart stands. */
  segments: readonly PriorityBoardingSegment[];
}

const describe = ({ pnr, product }: Shown, segment: PriorityBoardingSegment) => ({
  name: 'Priority Boarding',
  id: product.type ?? '',
  currencyCode: segment.currencyCode,
  price: segment.total,
  tax: segment.totalTax,
  pnr,
  segment,
});

export const reportOffer = (shown: Shown): void => {
  const [segment] = shown.segments;
  if (segment) logProductImpression({ ...describe(shown, segment), name: 'Beneficios Priority' });
};

/** Tells which flights were added, and which were given back. */
export const reportChoice = (shown: Shown, chosen: readonly PriorityBoardingSegment[]): void => {
  for (const [index, segment] of chosen.entries()) {
    if (segment.isCheck === shown.segments[index]?.isCheck) continue;
    const report = segment.isCheck ? logAddToCartPRI : logRemoveFromCartPRI;
    report(describe(shown, segment));
  }
};
