import { useState } from 'react';

import { useNextScreens } from '#/components/page/next-screens/useNextScreens';
import { useLoad } from '#/components/page/useLoad';
import { Step, StepFooter, useStep } from '#/components/step';
import { useTexts } from '#/components/text';
import { ScreenNames } from '#/config/ScreenNames';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';

import { Agreements, nothingAccepted } from './Agreements';
import { ChangesAfterCheckIn } from './ChangesAfterCheckIn';
import { FlightSummary } from './FlightSummary';
import { openSelection } from './openSelection';
import { PassengerList } from './PassengerList';
import { everybody, getProgress } from './progressOfTravelers';
import { useCheckIn } from './useCheckIn';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_PASSENGER_DETAILS: LegStepProps & {
      /** The address of a picture of the destination. */
      image?: string;
    };
  }
}

const NEXT_SCREENS = [
  ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS_MIGRATION_DOCS,
  ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS_COVID_RESTRICTION_FORM,
] as const;

/** Lets travellers say who checks in, or shows whose booking is being changed. */
const Passengers = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_PASSENGER_DETAILS'>) => {
  const { pnrCode, legCode, image } = props;
  const t = useTexts();
  const step = useStep(props, { name: 'passengers', selectsPassengers: true });
  useNextScreens(NEXT_SCREENS);
  const selection = useLoad(`${pnrCode} ${legCode}`, (dispatch) => dispatch(openSelection(props)));
  const { select, checkIn } = useCheckIn(step, selection.data);
  const [accepted, setAccepted] = useState(nothingAccepted);
  const { trip, isManageBooking } = step;
  // A managed booking is always that of everybody, long before anybody can check in.
  const progress = trip && (isManageBooking ? everybody : getProgress(trip.cart));

  const footer = progress?.isPending ? (
    <StepFooter
      button={{
        text: t(
          isManageBooking
            ? 'NATIVE_MANAGEBOOKING_BUTTON'
            : 'NATIVE_PASSENGER_DETAILS_BUTTON_CHECK_IN',
        ),
        isDisabled: !accepted.documents || !accepted.privacy || !progress.canCheckIn,
        onPress: checkIn,
      }}
    >
      <Agreements
        isDisabled={!progress.hasSelected}
        isLeavingUk={trip!.cart.isLeavingUk && !isManageBooking}
        accepted={accepted}
        onChange={setAccepted}
      />
    </StepFooter>
  ) : (
    <ChangesAfterCheckIn step={step} />
  );

  return (
    <Step step={step} progress={1} load={selection} footer={footer}>
      {({ restricted, order }) =>
        trip && (
          <>
            <FlightSummary leg={trip.leg} image={image} />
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

export default Passengers;
