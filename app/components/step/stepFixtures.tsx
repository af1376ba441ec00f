import { Step, StepFooter, StepGuard, StepTotals, useBookingStep, useStep } from '.';

const TestStep = (props: Parameters<typeof useStep>[0]) => {
  const step = useStep(props, { name: 'baggage' });
  return (
    <StepGuard step={step} data={step.trip}>
      {({ cart }) => (
        <Step
          step={step}
          checkInStep={3}
          header={<StepTotals />}
          footer={
            <StepFooter
              priceTitle="To pay"
              button={{
                text: 'Save',
                onPress: () => step.saveAndContinue(cart.set('userLQNumber', '100200302')),
              }}
            />
          }
        />
      )}
    </StepGuard>
  );
};

export default TestStep;

export const TestBookingStep = (props: Parameters<typeof useBookingStep>[0]) => {
  const step = useBookingStep(props, { name: 'bookPassengers', stepNumber: 3 });
  return (
    <Step step={step} footer={<StepFooter button={{ text: 'Go on', onPress: step.next }} />} />
  );
};
