import { useCallback, useState } from 'react';
import { useSelector, useStore } from 'react-redux';

import { FreezeWhenCovered } from '#/components/page/FreezeWhenCovered';
import { SeatmapsLoadError, useSeatAssignment } from '#/components/seat-map';
import {
  Step,
  createStepTopBar,
  type StepControl,
  StepFooter,
  StepGuard,
  type StepTrip,
  useStep,
} from '#/components/step';
import { useTranslations } from '#/components/text';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getStepCart } from '#/flows/stepCart';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import type { RootState } from '#/store/asyncActions';
import { hasLostSeat } from '#/store/cart/lostItems';
import { isBookedTraveler } from '#/store/cart/seatmapSelectors';
import { getSiteMarket } from '#/store/sessionSelectors';

import type { SeatNotice } from './getFareNotice';
import { FlightSeats } from './FlightSeats';
import { useResetSeatmapOnClose } from './useResetSeatmapOnClose';
import { restoreUnsavedSeats } from './restoreUnsavedSeats';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_SEAT_SELECTION: LegStepProps;
  }
}

const Content = ({ step, cart, leg, pnr }: StepTrip & { step: StepControl }) => {
  const t = useTranslations();
  const store = useStore<RootState>();
  // Stored above the seat map, which is mounted again after a cabin upgrade, as that has its own
  // cart.
  const [dismissedNotices, setDismissedNotices] = useState<readonly SeatNotice[]>([]);
  const onDismissNotices = useCallback(
    (...notices: SeatNotice[]) => setDismissedNotices((known) => [...known, ...notices]),
    [],
  );
  const flights = leg.getSegmentCodesForSeatmap();
  const seatAssignment = useSeatAssignment(
    {
      id: cart.id ?? '',
      operation: step.isManageBooking ? OPERATION_TYPES.MANAGE : OPERATION_TYPES.CHECKIN,
      storeCode: useSelector(getSiteMarket),
      flights,
      getFareFamily: (flight) => leg.getSegmentByCode(flight)?.segment.fareFamily,
      isTraveler: isBookedTraveler,
      getTravelers: (_maps, unsavedTravelers) =>
        restoreUnsavedSeats(getStepCart(store.getState(), step.props) ?? cart, unsavedTravelers)
          .travelerInfo,
      onGoBack: step.cancelContinue,
    },
    hasLostSeat(cart) ? cart.lostItems : undefined,
  );
  const { seatmapsLoad } = seatAssignment;
  // A seat that changes the fare loads the seat maps again. If that fails, none are left.
  const hasSeatmaps = useSelector(
    ({ seatmap: { api } }: RootState) =>
      api.loading || api.seatmapCollection.getSeatmapsByLeg(flights).length > 0,
  );
  const hadSeatmaps = Boolean(seatmapsLoad.data?.getSeatmapsByLeg(flights).length);
  const hasFailed = seatmapsLoad.failure !== undefined || (hadSeatmaps && !hasSeatmaps);
  const continueWithoutSeatmaps = () => {
    seatAssignment.setHasLeft(true);
    step.next();
  };

  if (seatmapsLoad.data && !hasFailed) {
    return (
      <FlightSeats
        {...{ step, cart, leg, pnr, seatAssignment, dismissedNotices, onDismissNotices }}
      />
    );
  }
  return hasFailed ? (
    <Step step={step} checkInStep={2} scrollable={false}>
      <SeatmapsLoadError onRetry={seatmapsLoad.reload} onContinue={continueWithoutSeatmaps} />
    </Step>
  ) : (
    <Step
      step={step}
      checkInStep={2}
      load={seatmapsLoad}
      isLoadOptional
      footer={
        <StepFooter
          button={{
            text: t('NATIVE_SEATS_GO_ON_WITHOUT_CHOOSING'),
            onPress: continueWithoutSeatmaps,
          }}
        />
      }
    />
  );
};

const CheckInSeats = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_SEAT_SELECTION'>) => {
  const step = useStep(props, { name: 'seat' });
  useResetSeatmapOnClose(props.componentId);
  return (
    <FreezeWhenCovered>
      <StepGuard step={step} data={step.trip}>
        {(trip) => <Content step={step} {...trip} />}
      </StepGuard>
    </FreezeWhenCovered>
  );
};

CheckInSeats.navigatorButtons = createStepTopBar();

export default CheckInSeats;
