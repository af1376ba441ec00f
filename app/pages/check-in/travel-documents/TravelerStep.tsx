import type { ReactNode } from 'react';

import Link from '#/components/controls/link/Link';
import { Step, type StepControl, StepFooter } from '#/components/step';
import { useTranslations } from '#/components/text';
import type { FormTraveler } from '#/models/cart/BookedInfantUIModel';

import { getPassengerHeaderProps } from '../shared/getPassengerHeaderProps';

interface Props {
  step: StepControl;
  traveler: FormTraveler;
  canContinue: boolean;
  onContinue: () => unknown;
  onShowMissing?: () => unknown;
  children: ReactNode;
}

export const TravelerStep = (props: Props) => {
  const { step, traveler, canContinue, onContinue, onShowMissing, children } = props;
  const t = useTranslations();
  const { flowObject, passengerIndex = 0 } = step.props;
  const travelersNumber = step.trip?.cart.getTravelersListToTravelerForm().length ?? 1;
  return (
    <Step
      step={step}
      checkInStep={1}
      isAboutDocuments
      {...getPassengerHeaderProps({ traveler, flowObject, passengerIndex, travelersNumber })}
      footer={
        <StepFooter
          button={{
            text: t('NATIVE_CHECKIN_CONTINUE'),
            isDisabled: !canContinue,
            onPress: onContinue,
          }}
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
