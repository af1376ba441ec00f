import type { ReactNode } from 'react';

import { Link } from '#/components/controls/link';
import { Step, type StepControl, StepFooter } from '#/components/step';
import { useTexts } from '#/components/text';
import type { FormTraveler } from '#/models/cart/BookedInfantUIModel';

import { describePassenger } from '../shared/PassengerHeader';

interface Props {
  step: StepControl;
  traveler: FormTraveler;
  canGoOn: boolean;
  onContinue: () => unknown;
  /** Tells what is wrong with the fields, and leads to the first; left out where all are right. */
  onShowMissing?: () => unknown;
  children: ReactNode;
}

/** The frame of the pages that ask one traveller about the trip abroad. */
export const StepOfTraveler = (props: Props) => {
  const { step, traveler, canGoOn, onContinue, onShowMissing, children } = props;
  const t = useTexts();
  const { flowObject, passengerIndex = 0 } = step.props;
  const travelersNumber = step.trip?.cart.getTravelersListToTravelerForm().length ?? 1;
  return (
    <Step
      step={step}
      progress={1}
      isAboutPapers
      {...describePassenger({ traveler, flowObject, passengerIndex, travelersNumber })}
      footer={
        <StepFooter
          button={{ text: t('NATIVE_CHECKIN_CONTINUE'), isDisabled: !canGoOn, onPress: onContinue }}
        >
          {onShowMissing && (
            <Link onPress={onShowMissing}>{t('NATIVE_PASSENGER_INFO_SHOW_MISSING')}</Link>
          )}
        </StepFooter>
      }
    >
      {children}
    </Step>
  );
};
