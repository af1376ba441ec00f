import { Step, StepFooter, StepTotals, useBookingStep, useStep } from '.';

/** A step as simple as can be. */
const StepForTest = (props: Parameters<typeof useStep>[0]) => {
  const step = useStep(props, { name: 'baggage' });
  const { cart } = step.trip ?? {};
  return (
    <Step
      step={step}
      progress={3}
      header={<StepTotals />}
      isLoading={!cart}
      footer={
        <StepFooter
          priceTitle="To pay"
          button={{
            text: 'Save',
            onPress: () => cart && step.saveAndGoOn(cart.set('userLQNumber', '100200302')),
          }}
        />
      }
    />
  );
};

export default StepForTest;

export const BookingStepForTest = (props: Parameters<typeof useBookingStep>[0]) => {
  const step = useBookingStep(props, { name: 'bookPassengers', place: 3 });
  return (
    <Step step={step} footer={<StepFooter button={{ text: 'Go on', onPress: step.next }} />} />
  );
};
