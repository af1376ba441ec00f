import { createStepTopBar, type StepControl, type StepTrip, useStep } from '#/components/step';
import type { LegStepProps } from '#/flows/engine/FlowPassProps';
import type { FormTraveler } from '#/models/cart/BookedInfantUIModel';

interface TravelerStepData {
  trip: StepTrip;
  traveler: FormTraveler;
}

export const travelerTopBar = createStepTopBar({
  title: 'NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_PASSENGER_INFO',
});

export const useTravelerStep = (
  props: LegStepProps & { componentId: string; pageName: string },
): { step: StepControl; stepData?: TravelerStepData } => {
  const step = useStep(props, {});
  const { trip } = step;
  const traveler = trip?.cart.getTravelersListToTravelerForm()[props.passengerIndex ?? 0];
  return { step, stepData: trip && traveler && { trip, traveler } };
};
