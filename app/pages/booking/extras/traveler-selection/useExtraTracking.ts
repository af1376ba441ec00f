import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { createProductViewEvent, sendISCartEvent } from '#/analytics/cartEvents';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch } from '#/store/asyncActions';

/** Tells the personalisation service that somebody looks at an extra, and what they make of it. */
export const useExtraTracking = (offer: AncillaryOfferUIModel) => {
  const dispatch = useDispatch<AppDispatch>();
  const reportView = useEffectEvent(() => {
    void dispatch(retrieveISEvents(createProductViewEvent(offer.ancillary?.type ?? '')));
  });
  useEffect(() => reportView(), []);

  return {
    /** From the ticks before and after, in the same order. */
    trackChange: (
      travelers: readonly BookingTravelerUIModel[],
      before: readonly boolean[],
      after: readonly boolean[],
    ): void =>
      sendISCartEvent({
        travelers,
        travelerActions: {
          ADD: after.filter((isTicked, index) => isTicked && !before[index]).length,
          REMOVE: before.filter((wasTicked, index) => wasTicked && !after[index]).length,
        },
        ancillaryItem: offer,
        ISFunction: (event) => dispatch(retrieveISEvents(event)),
      }),
  };
};
