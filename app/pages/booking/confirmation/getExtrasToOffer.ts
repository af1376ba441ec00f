import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { PRIORITY_BOARDING } from '#/models/booking/ancillarySelection';
import { isServedByManageBooking } from '#/models/trips/checkinTiming';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { canBuyPriorityBoarding } from '../shared/prioritySegments';

/**
 * Returns the extras that at least one traveler lacks, also as part of a kit. Priority boarding is
 * sold only until check-in opens.
 */
export const getExtrasToOffer = (
  cart: BookingShoppingCartUIModel,
  codes: readonly string[],
  trip?: PNRUIModel | null,
): readonly string[] =>
  codes.filter((type) =>
    type === PRIORITY_BOARDING
      ? trip?.getAllLegs().slice(0, 1).some(isServedByManageBooking) && canBuyPriorityBoarding(cart)
      : cart
          .getNonInfantTravelersCollection()
          ?.some((traveler) => !traveler.hasAncillary({ type })),
  );
