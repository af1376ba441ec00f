import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { createProductViewEvent, sendISCartEvent } from '#/analytics/cartEvents';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch } from '#/store/asyncActions';

export const useExtraTracking = (offer: AncillaryOfferUIModel) => {
  const dispatch = useDispatch<AppDispatch>();
  const trackView = useEffectEvent(() => {
    void dispatch(retrieveISEvents(createProductViewEvent(offer.ancillary?.type ?? '')));
  });
  useEffect(() => trackView(), []);

  return {
    /** `before` and `after` say of the same checkboxes whether they were and are checked. */
    trackChange: (
      travelers: readonly BookingTravelerUIModel[],
      before: readonly boolean[],
      after: readonly boolean[],
    ): void =>
      sendISCartEvent({
        travelers,
        travelerActions: {
          ADD: after.filter((isChecked, index) => isChecked && !before[index]).length,
          REMOVE: before.filter((wasChecked, index) => wasChecked && !after[index]).length,
        },
        ancillaryItem: offer,
        ISFunction: (event) => dispatch(retrieveISEvents(event)),
      }),
  };
};
