import { useEffect } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';

import { getBookingNavigatorButtons } from '#/components/booking/BookingBar';
import { transparentTopBarStyle } from '#/components/booking/useRouteHeader';
import { SeatmapsLoadError, useSeatAssignment } from '#/components/seat-map';
import { type BookingStepControl, Step, StepGuard, useBookingStep } from '#/components/step';
import { createTopBar } from '#/config/createTopBar';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { hasLostSeat } from '#/store/cart/lostItems';
import { isBookingTraveler } from '#/store/cart/seatmapSelectors';
import { getStorefront } from '#/store/sessionSelectors';

import { TopBarBackdrop } from './TopBarBackdrop';
import { withAllowedSeats } from './seatSelection';
import { FlightSeats } from './FlightSeats';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_SEAT_SELECTION: StepProps & {
      openAsModal?: boolean;
    };
  }
}

interface Props {
  step: BookingStepControl;
  cart: BookingShoppingCartUIModel;
}

const Content = ({ step, cart }: Props) => {
  const store = useStore<RootState>();
  const seatAssignment = useSeatAssignment(
    {
      id: cart.getCartId() ?? '',
      operation: OPERATION_TYPES.BOOK,
      storeCode: useSelector(getStorefront),
      flights: (cart.getSegmentCodesForSeatmap() ?? []).filter((code) => code !== null),
      isTraveler: isBookingTraveler,
      getTravelers: (maps) => {
        const currentCart = store.getState().booking.bookingShoppingCart ?? cart;
        return withAllowedSeats(currentCart, maps).getTravelersCollection() ?? [];
      },
      onGoBack: step.cancelContinue,
    },
    hasLostSeat(cart) ? cart.lostItems : undefined,
  );
  const { seatmapsLoad } = seatAssignment;
  const continueWithoutSeatmaps = () => {
    seatAssignment.setHasLeft(true);
    step.next();
  };

  if (seatmapsLoad.data)
    return <FlightSeats step={step} cart={cart} seatAssignment={seatAssignment} />;
  return seatmapsLoad.failure && !step.isOpenedFromCart ? (
    <Step step={step} scrollable={false}>
      <SeatmapsLoadError onRetry={seatmapsLoad.reload} onContinue={continueWithoutSeatmaps} />
    </Step>
  ) : (
    <Step step={step} load={seatmapsLoad} />
  );
};

const BookingSeats = (props: StepPropsOf<'BOOKING_SEAT_SELECTION'>) => {
  const { openAsModal: isOpenedFromCart } = props;
  const dispatch = useDispatch<AppDispatch>();
  const step = useBookingStep(props, { name: 'bookSeats', stepNumber: 4, isOpenedFromCart });
  useEffect(() => {
    void dispatch(retrieveISEvents({ action: InteractionStudioEventNames.PAGINA_ASIENTOS }));
  }, [dispatch]);
  return (
    <TopBarBackdrop>
      <StepGuard step={step} data={step.cart}>
        {(cart) => <Content step={step} cart={cart} />}
      </StepGuard>
    </TopBarBackdrop>
  );
};

BookingSeats.navigatorOptions = createTopBar({
  title: 'NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_SEAT_SELECTION',
});
BookingSeats.navigatorStyle = transparentTopBarStyle;
BookingSeats.navigatorButtons = getBookingNavigatorButtons();

export default BookingSeats;
