import type { ReactNode } from 'react';

import { Step, type StepControl, StepFooter } from '#/components/step';
import { useTexts } from '#/components/text';
import type { FormTraveler } from '#/models/cart/BookedInfantUIModel';

import { PassengerHeader } from '../shared/PassengerHeader';

interface Props {
  step: StepControl;
  traveler: FormTraveler;
  canGoOn: boolean;
  onContinue: () => unknown;
  children: ReactNode;
}

/** The frame of the pages that ask one traveller about the trip abroad. */
export const StepOfTraveler = ({ step, traveler, canGoOn, onContinue, children }: Props) => {
  const t = useTexts();
  const { flowObject, passengerIndex = 0 } = step.props;
  const travelersNumber = step.trip?.cart.getTravelersListToTravelerForm().length ?? 1;
  return (
    <Step
      step={step}
      progress={1}
      header={<PassengerHeader {...{ traveler, flowObject, passengerIndex, travelersNumber }} />}
      footer={
        <StepFooter
          button={{ text: t('NATIVE_CHECKIN_CONTINUE'), isDisabled: !canGoOn, onPress: onContinue }}
        />
      }
    >
      {children}
    </Step>
  );
};
