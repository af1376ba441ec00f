import { useCallback, useState } from 'react';
import { useSelector, useStore } from 'react-redux';

import { SeatmapsFailed, useSeating } from '#/components/seat-map';
import {
  Step,
  stepBar,
  type StepControl,
  StepFooter,
  StepOf,
  type StepTrip,
  useStep,
} from '#/components/step';
import { lacksSeat } from '#/store/lostSeat';
import { useTexts } from '#/components/text';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getStepCart } from '#/flows/stepCart';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import type { RootState } from '#/store/asyncActions';
import { isBooked } from '#/store/seatmapSelectors';
import { getSiteMarket } from '#/store/sessionSelectors';

import type { SeatNotice } from './getFareNotice';
import { SeatsOfFlight } from './SeatsOfFlight';
import { useDropCabins } from './useDropCabins';
import { withChosenSeats } from './withChosenSeats';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_SEAT_SELECTION: LegStepProps;
  }
}

const Content = ({ step, cart, leg, pnr }: StepTrip & { step: StepControl }) => {
  const t = useTexts();
  const store = useStore<RootState>();
  // Who closes an upgrade, which has a cart of its own, comes back to a map that is drawn anew.
  const [told, setTold] = useState<readonly SeatNotice[]>([]);
  const onTold = useCallback(
    (...notices: SeatNotice[]) => setTold((known) => [...known, ...notices]),
    [],
  );
  const seating = useSeating(
    {
      id: cart.id ?? '',
      operation: step.isManageBooking ? OPERATION_TYPES.MANAGE : OPERATION_TYPES.CHECKIN,
      storeCode: useSelector(getSiteMarket),
      flights: leg.getSegmentCodesForSeatmap(),
      isTraveler: isBooked,
      // A better cabin that was bought meanwhile brings another cart.
      getTravelers: (_maps, chosen) =>
        withChosenSeats(getStepCart(store.getState(), step.props) ?? cart, chosen).travelerInfo,
      onGoBack: step.stay,
    },
    lacksSeat(cart) ? cart.warnings : undefined,
  );
  const { maps } = seating;

  if (maps.data && !maps.failure) {
    return <SeatsOfFlight {...{ step, cart, leg, pnr, seating, told, onTold }} />;
  }
  return maps.failure ? (
    <Step step={step} progress={2} scrolls={false}>
      <SeatmapsFailed onRetry={maps.reload} onGoOn={() => step.next()} />
    </Step>
  ) : (
    <Step
      step={step}
      progress={2}
      load={maps}
      isOptional
      footer={
        <StepFooter
          button={{
            text: t('NATIVE_SEATS_GO_ON_WITHOUT_CHOOSING'),
            onPress: () => step.next(),
          }}
        />
      }
    />
  );
};

/** Lets the travellers of a leg choose their seats, flight by flight. */
const CheckInSeats = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_SEAT_SELECTION'>) => {
  const step = useStep(props, { name: 'seat' });
  useDropCabins(props.componentId);
  return (
    <StepOf step={step} work={step.trip}>
      {(trip) => <Content step={step} {...trip} />}
    </StepOf>
  );
};

CheckInSeats.navigatorButtons = stepBar();

export default CheckInSeats;
