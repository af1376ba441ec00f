import { useEffect } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';

import { bookingButtons } from '#/components/booking/BookingBar';
import { barOverHead } from '#/components/booking/useRouteHead';
import { SeatmapsFailed, useSeating } from '#/components/seat-map';
import { type BookingStepControl, Step, StepOf, useBookingStep } from '#/components/step';
import { lacksSeat } from '#/store/lostSeat';
import { screenBar } from '#/config/screenBar';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalisationActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { isBookingTraveler } from '#/store/seatmapSelectors';
import { getStorefront } from '#/store/sessionSelectors';

import { BehindTheBar } from './BehindTheBar';
import { withAllowedSeats } from './seatChoices';
import { SeatsOfFlight } from './SeatsOfFlight';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_SEAT_SELECTION: StepProps & {
      /** Opened from the cart to change the seats: it closes when they are saved. */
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
  const seating = useSeating(
    {
      id: cart.getCartId() ?? '',
      operation: OPERATION_TYPES.BOOK,
      storeCode: useSelector(getStorefront),
      flights: (cart.getSegmentCodesForSeatmap() ?? []).filter((code) => code !== null),
      isTraveler: isBookingTraveler,
      getTravelers: (maps) => {
        const held = store.getState().booking.bookingShoppingCart ?? cart;
        return withAllowedSeats(held, maps).getTravelersCollection() ?? [];
      },
      onGoBack: step.stay,
    },
    lacksSeat(cart) ? cart.warnings : undefined,
  );
  const { maps } = seating;

  if (maps.data) return <SeatsOfFlight step={step} cart={cart} seating={seating} />;
  return maps.failure && !step.isAside ? (
    <Step step={step} scrolls={false}>
      <SeatmapsFailed onRetry={maps.reload} onGoOn={() => step.next()} />
    </Step>
  ) : (
    <Step step={step} load={maps} />
  );
};

/** Lets the travellers of a new booking choose their seats, flight by flight. */
const BookingSeats = (props: StepPropsOf<'BOOKING_SEAT_SELECTION'>) => {
  const { openAsModal: isAside } = props;
  const dispatch = useDispatch<AppDispatch>();
  const step = useBookingStep(props, { name: 'bookSeats', place: 4, isAside });
  useEffect(() => {
    void dispatch(retrieveISEvents({ action: InteractionStudioEventNames.PAGINA_ASIENTOS }));
  }, [dispatch]);
  return (
    <BehindTheBar>
      <StepOf step={step} work={step.cart}>
        {(cart) => <Content step={step} cart={cart} />}
      </StepOf>
    </BehindTheBar>
  );
};

BookingSeats.navigatorOptions = screenBar({
  title: 'NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_SEAT_SELECTION',
});
BookingSeats.navigatorStyle = barOverHead;
BookingSeats.navigatorButtons = bookingButtons();

export default BookingSeats;
