import { Step, StepFooter, StepOf, StepTotals, useBookingStep, useStep } from '.';

/** A step as simple as can be. */
const StepForTest = (props: Parameters<typeof useStep>[0]) => {
  const step = useStep(props, { name: 'baggage' });
  return (
    <StepOf step={step} work={step.trip}>
      {({ cart }) => (
        <Step
          step={step}
          progress={3}
          header={<StepTotals />}
          footer={
            <StepFooter
              priceTitle="To pay"
              button={{
                text: 'Save',
                onPress: () => step.saveAndGoOn(cart.set('userLQNumber', '100200302')),
              }}
            />
          }
        />
      )}
    </StepOf>
  );
};

export default StepForTest;

export const BookingStepForTest = (props: Parameters<typeof useBookingStep>[0]) => {
  const step = useBookingStep(props, { name: 'bookPassengers', place: 3 });
  return (
    <Step step={step} footer={<StepFooter button={{ text: 'Go on', onPress: step.next }} />} />
  );
};
