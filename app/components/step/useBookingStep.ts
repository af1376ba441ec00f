import { useEffect } from 'react';
import { shallowEqual, useDispatch, useSelector, useStore } from 'react-redux';

import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { discardBooking } from '#/flows/actions/discardBooking';
import { goBackInBookingFlow } from '#/flows/bookingSteps';
import { sumAmounts } from '#/models/base/money';
import { removeObsoleteBookingAncillaries } from '#/models/booking/bookingAncillaryRules';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { useScreenEvents } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import {
  applySelectedSeats,
  saveUnlessExpired,
  saveBookingCart,
} from '#/store/booking/bookingCart';
import {
  updateCurrentBookingIndex,
  updateFlowController,
} from '#/store/booking/bookingFlowActions';
import { getBookingAmountDue } from '#/store/booking/bookingSelectors';
import { getBookingStatus } from '#/store/booking/bookingStatus';
import { isBookingTraveler } from '#/store/cart/seatmapSelectors';

import { type StepSaver, type StepScreenProps, useStepSaver } from './useStepSaver';
import { usePreloadNextSteps } from './usePreloadNextSteps';
import type { CartOverview } from './useStep';

/** Number of a step in a booking. The search is 1, and both results pages are 2. */
export type BookingStepNumber = 2 | 3 | 4 | 5 | 6;

const CART_SCREENS = [ScreenNames.BOOKING_BOOKING_CART] as const;

interface BookingStepOptions {
  /**
   * Name of the step in analytics. Leave it out for a page that belongs to another step: its views
   * are not tracked, and its screen defines the buttons of its top bar.
   */
  name?: string;
  stepNumber: BookingStepNumber;
  /**
   * True if the user has opened the step from the cart to change something. It then closes without
   * a confirmation.
   */
  isOpenedFromCart?: boolean;
  /**
   * Set by the results only: fetches the current prices. The other steps go back to the results for
   * that.
   */
  repeatSearch?: () => unknown;
}

export interface BookingStepControl extends StepSaver<BookingShoppingCartUIModel>, CartOverview {
  props: StepScreenProps;
  name?: string;
  stepNumber: BookingStepNumber;
  isOpenedFromCart: boolean;
  cart: BookingShoppingCartUIModel | null;
  repeatSearch: () => unknown;
  goBackToSearch?: () => void;
  exitFlow: () => void;
}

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
      // With a fare lock, the user pays the seats later, together with the flights.
      if (!seated || !cart || cart.isFareLockOfferSelected) return due;
      // Do not count ancillaries that the new seats include.
      const { cart: changedCart } = removeObsoleteBookingAncillaries(
        cart.copySeatsFrom(seated.filter(isBookingTraveler)),
        null,
      );
      const money = sumAmounts([due.money, changedCart.getTotal(), -cart.getTotal()]);
      return { ...due, money };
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
