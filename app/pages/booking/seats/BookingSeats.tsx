import { useEffect } from 'react';

import { SeatmapsFailed } from '#/components/seat-map';
import { Step, useBookingStep } from '#/components/step';
import TranslateManager from '#/config/TranslateManager';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { useDispatch } from 'react-redux';
import type { AppDispatch } from '#/store/asyncActions';
import { retrieveISEvents } from '#/store/api/personalisationActions';

import { SeatsOfFlight } from './SeatsOfFlight';
import { useSeatmaps } from './useSeatmaps';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_SEAT_SELECTION: StepProps & {
      /** The step before has loaded the seat maps already. */
      fetchSeatMap?: boolean;
      /** Opened from the cart to change the seats: it closes when they are saved. */
      openAsModal?: boolean;
    };
  }
}

/** Lets the travellers of a new booking choose their seats, flight by flight. */
const BookingSeats = (props: StepPropsOf<'BOOKING_SEAT_SELECTION'>) => {
  const { componentId, fetchSeatMap, openAsModal = false } = props;
  const dispatch = useDispatch<AppDispatch>();
  const step = useBookingStep(props, { name: 'bookSeats', place: 4, isAside: openAsModal });
  const maps = useSeatmaps(step.cart, { componentId, isLoaded: fetchSeatMap === false });
  useEffect(() => {
    void dispatch(retrieveISEvents({ action: InteractionStudioEventNames.PAGINA_ASIENTOS }));
  }, [dispatch]);

  if (step.cart && maps.load.data) {
    return <SeatsOfFlight step={step} cart={step.cart} maps={maps} />;
  }
  return maps.load.failure && !openAsModal ? (
    <Step step={step} scrolls={false}>
      <SeatmapsFailed onRetry={maps.load.reload} onGoOn={() => step.next()} />
    </Step>
  ) : (
    <Step step={step} load={maps.load} />
  );
};

BookingSeats.navigatorOptions = {
  get title() {
    return TranslateManager.get('NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_SEAT_SELECTION');
  },
};

export default BookingSeats;
