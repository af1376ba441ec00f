import { useDispatch } from 'react-redux';

import { useLoad } from '#/components/page/useLoad';
import { Step, type StepControl, type StepTrip, useStep } from '#/components/step';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { retrieveSeatmap } from '#/store/api/cartActions';
import type { AppDispatch } from '#/store/asyncActions';
import { initSeatmap } from '#/store/seatmapActions';
import { useConfig } from '#/store/storeHooks';

import { SeatsOfFlight } from './SeatsOfFlight';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_SEAT_SELECTION: StepProps;
  }
}

const Content = ({ step, cart, leg, pnr }: StepTrip & { step: StepControl }) => {
  const dispatch = useDispatch<AppDispatch>();
  const { language, storefront } = useConfig();
  const operation = step.isManageBooking ? OPERATION_TYPES.MANAGE : OPERATION_TYPES.CHECKIN;

  const seatmaps = useLoad(cart.id ?? '', async (send) => {
    const segmentsToDisplay = leg.getSegmentCodesForSeatmap();
    dispatch(
      initSeatmap({
        isMobileSeatmap: true,
        segmentsToDisplay,
        totalSegments: segmentsToDisplay.length,
        totalTravelers: cart.getNumberOfNonInfantTravelers(),
        travelerInfo: cart.travelerInfo,
      }),
    );
    return send(retrieveSeatmap(`${language}-${storefront}`, cart.id ?? '', operation));
  });

  return seatmaps.data ? (
    <SeatsOfFlight step={step} cart={cart} leg={leg} pnr={pnr} onSeatsChanged={seatmaps.reload} />
  ) : (
    <Step step={step} progress={2} load={seatmaps} />
  );
};

/** Lets the travellers of a leg choose their seats, flight by flight. */
const CheckInSeats = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_SEAT_SELECTION'>) => {
  const step = useStep(props, { name: 'seat' });
  return step.trip ? <Content step={step} {...step.trip} /> : <Step step={step} isLoading />;
};

export default CheckInSeats;
