import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';

import { Documents } from './Documents';
import { travelerBar } from './useOpenTraveler';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO_SKY_TEAM: LegStepProps;
  }
}

/** The same on a leg that another airline flies. */
const PartnerVisa = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO_SKY_TEAM'>) => (
  <Documents {...props} isPartners />
);

PartnerVisa.navigatorButtons = travelerBar;

export default PartnerVisa;
