import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';

import { TravelDocuments } from './TravelDocuments';
import { travelerTopBar } from './useTravelerStep';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO: LegStepProps;
  }
}

const Visa = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO'>) => (
  <TravelDocuments {...props} />
);

Visa.navigatorButtons = travelerTopBar;

export default Visa;
