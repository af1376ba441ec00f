import { Step, StepFooter, StepTotals, useStep } from '.';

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
          button={{ text: 'Save', onPress: () => cart && step.saveAndGoOn(cart) }}
        />
      }
    />
  );
};

export default StepForTest;
