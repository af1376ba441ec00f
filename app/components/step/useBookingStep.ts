import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useVisitReport } from '#/components/page/visit-report/useVisitReport';
import { closeAndResetBookingFLow } from '#/flows/bookingSteps';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { useScreenEvents } from '#/platform/navigation';
import { updateBookingShoppingCart } from '#/store/api/bookingActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { updateCurrentBookingIndex, updateFlowController } from '#/store/bookingFlowActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';

import { type CartSaving, type FramedProps, useCartSaving } from './useCartSaving';

interface BookingStepOptions {
  /** The step's name in analytics. */
  name: string;
  /** Its place in the booking, after the search with 1. */
  place: 2 | 3 | 4 | 5 | 6;
}

export interface BookingStepControl extends CartSaving<BookingShoppingCartUIModel> {
  props: FramedProps;
  place: BookingStepOptions['place'];
  cart: BookingShoppingCartUIModel | null;
  /** Gives the booking up. */
  leave: () => void;
}

/** Everything that a step of a new booking has in common with the others. `Step` draws it. */
export const useBookingStep = (
  props: FramedProps,
  { name, place }: BookingStepOptions,
): BookingStepControl => {
  const { componentId } = props;
  const dispatch = useDispatch<AppDispatch>();
  const cart = useSelector(({ booking }: RootState) => booking.bookingShoppingCart);
  const storefront = useSelector(getStorefront);
  const language = useSelector(getLanguage);
  const saving = useCartSaving(props, (changed: BookingShoppingCartUIModel) =>
    dispatch(updateBookingShoppingCart(storefront, language, changed)),
  );

  useVisitReport({ screenName: name, componentId, dispatch });
  useScreenEvents(componentId, {
    componentDidAppear: () => dispatch(updateCurrentBookingIndex(place)),
  });
  useEffect(() => {
    dispatch(updateFlowController(place));
    return () => void dispatch(updateFlowController(place, -1));
  }, [dispatch, place]);

  return { ...saving, props, place, cart, leave: () => closeAndResetBookingFLow(dispatch) };
};
