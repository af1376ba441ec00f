import { useEffect } from 'react';
import { shallowEqual, useDispatch, useSelector, useStore } from 'react-redux';

import { useNextScreens } from '#/components/page/useNextScreens';
import { useVisitReport } from '#/components/page/useVisitReport';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { endBooking } from '#/flows/actions/endBooking';
import { goBackInBookingFlow } from '#/flows/bookingSteps';
import { type Due, sumAmounts } from '#/models/base/money';
import { withoutMisfits } from '#/models/booking/bookingMisfits';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { useScreenEvents } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { updateCurrentBookingIndex, updateFlowController } from '#/store/bookingFlowActions';
import { getBookingDue } from '#/store/bookingSelectors';
import { keepChosenSeats, saveAside, saveBookingCart } from '#/store/bookingCart';
import { getBookingStatus } from '#/store/bookingStatus';
import { isBookingTraveler } from '#/store/seatmapSelectors';

import { type CartSaving, type FramedProps, useCartSaving } from './useCartSaving';
import { useFollowingSteps } from './useFollowingSteps';
import type { CartInView } from './useStep';

/** Where a step stands in a booking, after the search with 1. Both results pages are 2. */
export type BookingPlace = 2 | 3 | 4 | 5 | 6;

const CART = [ScreenNames.BOOKING_BOOKING_CART] as const;

interface BookingStepOptions {
  /**
   * The step's name in analytics. A page without one belongs to another step: no visit is reported, and its screen
   * declares the buttons of its bar.
   */
  name?: string;
  place: BookingPlace;
  /** Opened by the cart to change something: it closes without a question. */
  isAside?: boolean;
  /** Of the results: looks for today's prices. The other steps go back to them for that. */
  searchAnew?: () => unknown;
}

export interface BookingStepControl extends CartSaving<BookingShoppingCartUIModel>, CartInView {
  props: FramedProps;
  name?: string;
  place: BookingPlace;
  isAside: boolean;
  cart: BookingShoppingCartUIModel | null;
  searchAnew: () => unknown;
  /** Of the first step only: back to the search, with nothing lost. */
  toSearch?: () => void;
  /** Gives the booking up. */
  leave: () => void;
}

/**
 * What is to be paid once the cart comes to cost more, or less. Whoever holds the fare pays that later, with the
 * flights.
 */
export const changeDue = (due: Due, cart: BookingShoppingCartUIModel, ...changes: number[]): Due =>
  cart.isFareLockOfferSelected ? due : { ...due, money: sumAmounts([due.money, ...changes]) };

/** Everything that a step of a new booking has in common with the others. `Step` draws it. */
export const useBookingStep = (
  props: FramedProps,
  { name, place, searchAnew, isAside = false }: BookingStepOptions,
): BookingStepControl => {
  const { componentId } = props;
  const dispatch = useDispatch<AppDispatch>();
  const cart = useSelector(({ booking }: RootState) => booking.bookingShoppingCart);
  const due = useSelector(getBookingDue, shallowEqual);
  const store = useStore<RootState>();
  const saving = useCartSaving(props, {
    cartId: cart?.getCartId(),
    sendAsUsual: (changed: BookingShoppingCartUIModel) =>
      dispatch(isAside ? saveAside(changed) : saveBookingCart(changed)),
    seatsOf: (held) =>
      [...(held.getTravelersCollection() ?? [])].flatMap(({ segmentChoices }) =>
        segmentChoices.collection.toArray(),
      ),
    close: isAside ? () => NavigationService.dismissModal(componentId) : undefined,
    hasExpired: () => !isAside && getBookingStatus(store.getState()) === 'expired',
  });

  useVisitReport(name);
  useFollowingSteps(props);
  useNextScreens(CART);
  useScreenEvents({
    componentDidAppear: () => !isAside && dispatch(updateCurrentBookingIndex(place)),
  });
  useEffect(() => {
    if (isAside) return undefined;
    dispatch(updateFlowController(place));
    return () => void dispatch(updateFlowController(place, -1));
  }, [dispatch, place, isAside]);

  const goBack = (target: number) =>
    goBackInBookingFlow(target, componentId, place, store.getState().booking.flowController);

  return {
    ...saving,
    props,
    name,
    place,
    isAside,
    cart,
    getDue: (seated) => {
      if (!seated || !cart) return due;
      // What the new seats bring is not paid any more.
      const { cart: chosen } = withoutMisfits(
        cart.takeSeatsOf(seated.filter(isBookingTraveler)),
        null,
      );
      return changeDue(due, cart, chosen.getTotal(), -cart.getTotal());
    },
    openSummary: (isSelectingSeats) => {
      if (isSelectingSeats) dispatch(keepChosenSeats());
      return NavigationService.showModal({
        screen: ScreenNames.BOOKING_BOOKING_CART,
        passProps: { currentBookingFlowIndex: place, goBack },
      });
    },
    searchAnew: searchAnew ?? (() => goBack(2)),
    toSearch: place === 2 && !props.legToSelect ? () => goBack(1) : undefined,
    leave: () => void dispatch(endBooking()),
  };
};
