import { type StepControl, useStep } from '#/components/step';
import type { StepProps } from '#/flows/engine/FlowPassProps';
import type { FormTraveler } from '#/models/cart/BookedInfantUIModel';

/** The traveller whose turn it is; nobody as long as the cart is not there. */
export const useOpenTraveler = (
  props: StepProps & { componentId: string; pageName: string },
): { step: StepControl; traveler?: FormTraveler } => {
  const step = useStep(props, {
    name: 'passenger-info',
    event: null,
    title: 'NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_PASSENGER_INFO',
  });
  const list = step.trip?.cart.getTravelersListToTravelerForm();
  return { step, traveler: list?.[props.passengerIndex ?? 0] };
};
