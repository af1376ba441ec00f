import { useState } from 'react';

import { transparentTopBarStyle } from '#/components/booking/useRouteHeader';
import { TravelInsuranceOffer } from '#/components/extras/insurance/TravelInsuranceOffer';
import { useInsuranceHeader } from '#/components/extras/insurance/useInsuranceHeader';
import {
  Step,
  type StepControl,
  StepFooter,
  StepGuard,
  type StepTrip,
  useStep,
} from '#/components/step';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { ScreenNames } from '#/config/ScreenNames';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';

import { useFinishStep } from '../useFinishStep';
import {
  addInsurance,
  getInsuranceTotal,
  type InsuranceOffer,
  isEveryoneInsured,
  getInsuranceAnswer,
  getTravelersForGroupInsurance,
  getUninsuredNames,
  removeInsurance,
} from './travelInsurance';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    INTERNATIONAL_INSURANCE: LegStepProps & { insuranceOffer: InsuranceOffer };
  }
}

interface ContentProps extends StepTrip {
  step: StepControl;
  insuranceOffer: InsuranceOffer;
}

const Content = ({ step, insuranceOffer, ...trip }: ContentProps) => {
  const { cart } = trip;
  const t = useTranslations();
  const insuranceHeader = useInsuranceHeader();
  const { finish, notices } = useFinishStep(step, trip);
  // Starts with what is in the cart: a user who declined the insurance during the booking need not
  // decline it again.
  const [wantsInsurance, setWantsInsurance] = useState(getInsuranceAnswer(cart));
  const total = getInsuranceTotal(cart, insuranceOffer);
  const count = getTravelersForGroupInsurance(cart).length;
  const unit = count === 1 ? 'NATIVE_ANCILLARIES_ADD_PAX2' : 'NATIVE_ANCILLARIES_ADD_PAX';
  const travelerCount = `${count} ${t(unit)}`;

  const insuredCart = isEveryoneInsured(cart) ? cart : addInsurance(cart, insuranceOffer);
  const updatedCart = wantsInsurance ? insuredCart : removeInsurance(cart);
  const saveAndContinue = async () => {
    const saved = updatedCart === cart ? cart : await step.save(updatedCart);
    if (saved) await finish(saved);
  };

  return (
    <Step
      step={step}
      collapsingHeader={insuranceHeader}
      footer={
        <StepFooter
          priceTitle={t('NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE')}
          price={{ money: wantsInsurance ? total : 0 }}
          button={{
            text: t('NATIVE_BUTTON_CONTINUE'),
            isDisabled: wantsInsurance === undefined,
            onPress: saveAndContinue,
          }}
        >
          {wantsInsurance === undefined && (
            <Text variant="strong" tone="secondary">
              {t('NATIVE_BOOKING_TRAVELER_INSURANCE_OPEN')}
            </Text>
          )}
        </StepFooter>
      }
    >
      <TravelInsuranceOffer
        price={MessageFormat.formatCurrency(total)}
        unit={`${cart.getCartCurrencyCode()} · ${travelerCount}`}
        wantsInsurance={wantsInsurance}
        uninsuredNames={getUninsuredNames(updatedCart)}
        onAnswer={setWantsInsurance}
      />
      {notices}
    </Step>
  );
};

const InternationalInsurance = (props: StepPropsOf<'INTERNATIONAL_INSURANCE'>) => {
  // The screen belongs to the bags step, and the flow continues from there.
  const { MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE: pageName } = ScreenNames;
  const step = useStep({ ...props, pageName }, { name: 'baggage', event: null });
  return (
    <StepGuard step={step} data={step.trip}>
      {(trip) => <Content {...{ step, ...trip }} insuranceOffer={props.insuranceOffer} />}
    </StepGuard>
  );
};

InternationalInsurance.navigatorStyle = transparentTopBarStyle;

export default InternationalInsurance;
