import { useLoad } from '#/components/page/useLoad';
import { Step, createStepTopBar, StepGuard, useStep } from '#/components/step';
import { isManageBooking } from '#/config/flowTypes';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';

import { loadPassengerForm } from './loadPassengerForm';
import type { SectionKey } from './passengerFields';
import { PassengerStep } from './PassengerStep';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_PASSENGER_INFO: LegStepProps & {
      resetForms?: readonly SectionKey[];
    };
  }
}

const PassengerInfo = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_PASSENGER_INFO'>) => {
  const { pnrCode, legCode, passengerIndex = 0, flowObject } = props;
  const step = useStep(props, {
    name: 'passenger-info',
    event: isManageBooking(flowObject) ? null : 'Passenger Information',
  });
  const passengerLoad = useLoad(`${pnrCode} ${legCode} ${passengerIndex}`, (dispatch) =>
    dispatch(loadPassengerForm(props)),
  );
  const passenger = passengerLoad.data;
  if (!passenger) return <Step step={step} checkInStep={1} load={passengerLoad} />;
  return (
    <StepGuard step={step} data={step.trip}>
      {(trip) => <PassengerStep step={step} trip={trip} passenger={passenger} />}
    </StepGuard>
  );
};

PassengerInfo.navigatorButtons = createStepTopBar();

export default PassengerInfo;
