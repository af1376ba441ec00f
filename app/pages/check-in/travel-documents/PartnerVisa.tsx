import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';

import { TravelDocuments } from './TravelDocuments';
import { travelerTopBar } from './useTravelerStep';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO_SKY_TEAM: LegStepProps;
  }
}

const PartnerVisa = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO_SKY_TEAM'>) => (
  <TravelDocuments {...props} isPartnerFlight />
);

PartnerVisa.navigatorButtons = travelerTopBar;

export default PartnerVisa;
