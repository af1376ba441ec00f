import { Notice } from '#/components/page/Notice';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { hasBags } from '#/models/cart/tripAncillaryRules';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { canBuyAncillaries } from '#/models/trips/legOptions';

import { useAirportAdvice } from './useAirportAdvice';

interface Props {
  leg: BookedLegUIModel;
  travelers: Iterable<BookedTraveler>;
}

/** Tells travelers with checked bags where to hand them in, and by when. */
export const BagDropNotice = ({ leg, travelers }: Props) => {
  const advice = useAirportAdvice(leg, 'dropBags');
  return canBuyAncillaries(leg) && [...travelers].some(hasBags) && <Notice>{advice}</Notice>;
};
