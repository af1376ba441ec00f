import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';

import { Documents } from './Documents';
import { travelerBar } from './useOpenTraveler';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO: LegStepProps;
  }
}

const Visa = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO'>) => (
  <Documents {...props} />
);

Visa.navigatorButtons = travelerBar;

export default Visa;
