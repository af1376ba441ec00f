import { useSelector } from 'react-redux';

import type { BookingStepControl } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { takeFare } from '#/models/booking/takeFare';
import { Navigation } from '#/platform/navigation';
import { getBookingNumberOfLegs } from '#/store/bookingResults';

import type { PickedFare } from './useChoice';

interface Leg {
  legIndex: number;
  travelers: string;
  before?: BookingShoppingCartUIModel;
}

/** Puts the picked fare into the cart, and goes on to the next leg or, after the last one, to the travellers. */
export const useTakeFare = (step: BookingStepControl, { legIndex, travelers, before }: Leg) => {
  const numberOfLegs = useSelector(getBookingNumberOfLegs);
  const { componentId, flowObject } = step.props;

  return async ({ leg, legFare }: PickedFare) => {
    const cart = before ?? step.cart;
    if (!cart) return;
    const taken = takeFare(cart, {
      legIndex,
      travelersCode: travelers,
      segments: leg.segments,
      legFare,
    });
    if (legIndex < numberOfLegs - 1) {
      await NavigationService.push(componentId, {
        screen: ScreenNames.BOOKING_FLIGHT_SEARCH_RESULT,
        passProps: {
          flowObject,
          travelers,
          legToSelect: legIndex + 1,
          previouslyUpdatedShoppingCart: taken,
          previouslySelectedFareType: legFare.fareType,
        },
      });
      return;
    }
    const saved = await step.save(taken);
    if (saved && Navigation.getTopScreenId() === componentId) step.next();
  };
};
