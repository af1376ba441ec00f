import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { PRIORITY_BOARDING } from '#/models/booking/travelerExtras';

import { lacksPriority } from '../shared/prioritySegments';

/** The extras that are offered once more: what everybody has, alone or within a kit, is not. */
export const listOffers = (
  cart: BookingShoppingCartUIModel,
  codes: readonly string[],
): readonly string[] =>
  codes.filter((type) =>
    type === PRIORITY_BOARDING
      ? lacksPriority(cart)
      : cart.getNonInfantTravelersCollection()?.some((one) => !one.hasAncillary({ type })),
  );
