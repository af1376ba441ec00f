import { useEffect } from 'react';
import { shallowEqual, useDispatch, useSelector, useStore } from 'react-redux';

import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { discardBooking } from '#/flows/actions/discardBooking';
import { goBackInBookingFlow } from '#/flows/bookingSteps';
import { type MoneyAndPoints, sumAmounts } from '#/models/base/money';
import { removeObsoleteBookingAncillaries } from '#/models/booking/bookingAncillaryRules';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { useScreenEvents } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { updateCurrentBookingIndex, updateFlowController } from '#/store/bookingFlowActions';
import { getBookingAmountDue } from '#/store/bookingSelectors';
import { applySelectedSeats, saveUnlessExpired, saveBookingCart } from '#/store/bookingCart';
import { getBookingStatus } from '#/store/bookingStatus';
import { isBookingTraveler } from '#/store/seatmapSelectors';

import { type StepSaver, type StepScreenProps, useStepSaver } from './useStepSaver';
import { usePreloadNextSteps } from './usePreloadNextSteps';
import type { CartOverview } from './useStep';

/** Where a step stands in a booking, after the search with 1. Both results pages are 2. */
export type BookingStepNumber = 2 | 3 | 4 | 5 | 6;

const CART_SCREENS = [ScreenNames.BOOKING_BOOKING_CART] as const;

interface BookingStepOptions {
  /**
   * The step's name in analytics. A page without one belongs to another step: no visit is reported, and its screen
   * declares the buttons of its bar.
   */
  name?: string;
  stepNumber: BookingStepNumber;
  /** Opened by the cart to change something: it closes without a question. */
  isOpenedFromCart?: boolean;
  /** Of the results: looks for today's prices. The other steps go back to them for that. */
  repeatSearch?: () => unknown;
}

export interface BookingStepControl extends StepSaver<BookingShoppingCartUIModel>, CartOverview {
  props: StepScreenProps;
  name?: string;
  stepNumber: BookingStepNumber;
  isOpenedFromCart: boolean;
  cart: BookingShoppingCartUIModel | null;
  repeatSearch: () => unknown;
  /** Of the first step only: back to the search, with nothing lost. */
  goBackToSearch?: () => void;
  /** Gives the booking up. */
  exitFlow: () => void;
}

/**
 * What is to be paid once the cart comes to cost more, or less. Whoever holds the fare pays that later, with the
 * flights.
 */
export const adjustAmountDue = (
  due: MoneyAndPoints,
  cart: BookingShoppingCartUIModel,
  ...changes: number[]
): MoneyAndPoints =>
  cart.isFareLockOfferSelected ? due : { ...due, money: sumAmounts([due.money, ...changes]) };

/** Everything that a step of a new booking has in common with the others. `Step` draws it. */
export const useBookingStep = (
  props: StepScreenProps,
  { name, stepNumber, repeatSearch, isOpenedFromCart = false }: BookingStepOptions,
): BookingStepControl => {
  const { componentId } = props;
  const dispatch = useDispatch<AppDispatch>();
  const cart = useSelector(({ booking }: RootState) => booking.bookingShoppingCart);
  const due = useSelector(getBookingAmountDue, shallowEqual);
  const store = useStore<RootState>();
  const saving = useStepSaver(props, {
    cartId: cart?.getCartId(),
    defaultSend: (changed: BookingShoppingCartUIModel) =>
      dispatch(isOpenedFromCart ? saveUnlessExpired(changed) : saveBookingCart(changed)),
    getSeats: (held) =>
      [...(held.getTravelersCollection() ?? [])].flatMap(({ segmentChoices }) =>
        segmentChoices.collection.toArray(),
      ),
    close: isOpenedFromCart ? () => NavigationService.dismissModal(componentId) : undefined,
    hasExpired: () => !isOpenedFromCart && getBookingStatus(store.getState()) === 'expired',
  });

  useTrackScreenView(name);
  usePreloadNextSteps(props);
  usePreloadScreens(CART_SCREENS);
  useScreenEvents({
    componentDidAppear: () => !isOpenedFromCart && dispatch(updateCurrentBookingIndex(stepNumber)),
  });
  useEffect(() => {
    if (isOpenedFromCart) return undefined;
    dispatch(updateFlowController(stepNumber));
    return () => void dispatch(updateFlowController(stepNumber, -1));
  }, [dispatch, stepNumber, isOpenedFromCart]);

  const goBack = (target: number) =>
    goBackInBookingFlow(target, componentId, stepNumber, store.getState().booking.flowController);

  return {
    ...saving,
    props,
    name,
    stepNumber,
    isOpenedFromCart,
    cart,
    getAmountDue: (seated) => {
      if (!seated || !cart) return due;
      // What the new seats bring is not paid any more.
      const { cart: chosen } = removeObsoleteBookingAncillaries(
        cart.copySeatsFrom(seated.filter(isBookingTraveler)),
        null,
      );
      return adjustAmountDue(due, cart, chosen.getTotal(), -cart.getTotal());
    },
    openSummary: (isSelectingSeats) => {
      if (isSelectingSeats) dispatch(applySelectedSeats());
      return NavigationService.showModal({
        screen: ScreenNames.BOOKING_BOOKING_CART,
        passProps: { currentBookingFlowIndex: stepNumber, goBack },
      });
    },
    repeatSearch: repeatSearch ?? (() => goBack(2)),
    goBackToSearch: stepNumber === 2 && !props.legToSelect ? () => goBack(1) : undefined,
    exitFlow: () => void dispatch(discardBooking()),
  };
};
