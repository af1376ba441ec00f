import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { useLoad } from '#/components/page/useLoad';
import { Step, createStepTopBar, useStep } from '#/components/step';
import { ScreenNames } from '#/config/ScreenNames';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';

import { canExpandHeader } from '../shared/canExpandHeader';
import { CheckInFooter } from './CheckInFooter';
import { FlightSummary, getFlightHeader } from './FlightSummary';
import { loadPassengerSelection } from './loadPassengerSelection';
import { PassengerList } from './PassengerList';
import { useCheckIn } from './useCheckIn';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_PASSENGER_DETAILS: LegStepProps & {
      image?: string;
    };
  }
}

const NEXT_SCREENS = [
  ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS_MIGRATION_DOCS,
  ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS_COVID_RESTRICTION_FORM,
] as const;

const Passengers = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_PASSENGER_DETAILS'>) => {
  const { pnrCode, legCode, image } = props;
  const selection = useLoad(`${pnrCode} ${legCode}`, (dispatch) =>
    dispatch(loadPassengerSelection(props)),
  );
  // Before the selection has loaded, the cart can be that of an earlier check-in.
  const event = selection.data ? undefined : null;
  const step = useStep(props, { name: 'passengers', event, selectsPassengers: true });
  usePreloadScreens(NEXT_SCREENS);
  const { select, checkIn } = useCheckIn(step, selection.data);
  const { trip, isManageBooking } = step;
  const isHeaderExpandable = canExpandHeader();

  return (
    <Step
      step={step}
      checkInStep={1}
      load={selection}
      collapsingHeader={
        isHeaderExpandable && selection.data && trip
          ? getFlightHeader({ leg: trip.leg, image })
          : undefined
      }
      footer={<CheckInFooter step={step} checkIn={checkIn} />}
    >
      {({ restricted, order }) =>
        trip && (
          <>
            {!isHeaderExpandable && <FlightSummary leg={trip.leg} image={image} />}
            <PassengerList
              {...{ ...trip, restricted, order, isManageBooking }}
              componentId={props.componentId}
              onSelect={select}
            />
          </>
        )
      }
    </Step>
  );
};

Passengers.navigatorButtons = createStepTopBar();

export default Passengers;
