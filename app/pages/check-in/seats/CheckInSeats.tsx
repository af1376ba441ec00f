import { useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';

import { SeatmapsFailed } from '#/components/seat-map';
import { useLoad } from '#/components/page/useLoad';
import { Step, type StepControl, type StepTrip, useStep, StepOf } from '#/components/step';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getStepCart } from '#/flows/stepCart';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import type { RootState } from '#/store/asyncActions';
import { retrieveSeatmap } from '#/store/api/cartActions';
import { initSeatmap, updateSegmentIndex, updateTravelerIndex } from '#/store/seatmapActions';
import { isBooked } from '#/store/seatmapSelectors';
import { useConfig } from '#/store/storeHooks';

import { findGap } from './findGap';
import { SeatsOfFlight } from './SeatsOfFlight';
import { withChosenSeats } from './withChosenSeats';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_SEAT_SELECTION: LegStepProps;
  }
}

const Content = ({ step, cart, leg, pnr }: StepTrip & { step: StepControl }) => {
  const store = useStore<RootState>();
  const { language, storefront } = useConfig();
  const operation = step.isManageBooking ? OPERATION_TYPES.MANAGE : OPERATION_TYPES.CHECKIN;
  const segmentsToDisplay = leg.getSegmentCodesForSeatmap();

  /** Begins with the seats that the airline holds for everybody, or with others, and with who has none. */
  const start = useEffectEvent((held = getStepCart(store.getState(), step.props) ?? cart) => {
    store.dispatch(
      initSeatmap({
        isMobileSeatmap: true,
        segmentsToDisplay,
        totalSegments: segmentsToDisplay.length,
        totalTravelers: held.getNumberOfNonInfantTravelers(),
        travelerInfo: held.travelerInfo,
      }),
    );
    const gap = findGap(held, segmentsToDisplay.slice(0, 1));
    if (gap) store.dispatch(updateTravelerIndex(gap.travelerIndex));
    return held;
  });
  // A better cabin that was bought meanwhile brings another cart, without what was chosen and not saved.
  const hasStarted = useRef(false);
  const startOrGoOn = useEffectEvent(() => {
    const { nonInfantTravelerModelList: chosen } = store.getState().seatmap.cart;
    start(
      hasStarted.current ? withChosenSeats(cart, chosen.toArray().filter(isBooked)) : undefined,
    );
    hasStarted.current = true;
  });
  useEffect(() => startOrGoOn(), [cart.id]);

  const seatmaps = useLoad(cart.id ?? '', (send) =>
    send(retrieveSeatmap(`${language}-${storefront}`, cart.id ?? '', operation)),
  );

  // Somebody was faster: the map opens where a seat is missing now.
  const chooseAnew = useEffectEvent(() => {
    const gap = findGap(start(), segmentsToDisplay);
    if (gap) store.dispatch(updateSegmentIndex(gap.segmentIndex, gap.travelerIndex));
    void seatmaps.reload();
  });
  useEffect(() => {
    if (step.hasLostSeat) chooseAnew();
  }, [step.hasLostSeat]);

  if (seatmaps.data && !seatmaps.failure) {
    return (
      <SeatsOfFlight step={step} cart={cart} leg={leg} pnr={pnr} onSeatsChanged={seatmaps.reload} />
    );
  }
  return seatmaps.failure ? (
    <Step step={step} progress={2} scrolls={false}>
      <SeatmapsFailed onRetry={seatmaps.reload} onGoOn={() => step.next()} />
    </Step>
  ) : (
    <Step step={step} progress={2} load={seatmaps} />
  );
};

/** Lets the travellers of a leg choose their seats, flight by flight. */
const CheckInSeats = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_SEAT_SELECTION'>) => {
  const step = useStep(props, { name: 'seat' });
  return (
    <StepOf step={step} work={step.trip}>
      {(trip) => <Content step={step} {...trip} />}
    </StepOf>
  );
};

export default CheckInSeats;
