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
import { useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { ScreenNames } from '#/config/ScreenNames';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';

import { useFinishStep } from '../useFinishStep';
import {
  addInsurance,
  getInsuranceTotal,
  type InsuranceOffer,
  isEveryoneInsured,
  getTravelersForGroupInsurance,
  getUninsuredNames,
  removeInsurance,
} from './travelInsurance';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    INTERNATIONAL_INSURANCE: LegStepProps & { insurer: InsuranceOffer };
  }
}

interface ContentProps extends StepTrip {
  step: StepControl;
  insurer: InsuranceOffer;
}

const Content = ({ step, insurer, ...trip }: ContentProps) => {
  const { cart } = trip;
  const t = useTranslations();
  const head = useInsuranceHeader();
  const { finish, notices } = useFinishStep(step, trip);
  // It begins as they travel: whoever has said no while booking need not say it again.
  const [wantsInsurance, setWanted] = useState(isEveryoneInsured(cart));
  const total = getInsuranceTotal(cart, insurer);
  const count = getTravelersForGroupInsurance(cart).length;
  const unit = count === 1 ? 'NATIVE_ANCILLARIES_ADD_PAX2' : 'NATIVE_ANCILLARIES_ADD_PAX';
  const people = `${count} ${t(unit)}`;

  const insured = isEveryoneInsured(cart) ? cart : addInsurance(cart, insurer);
  const answered = wantsInsurance ? insured : removeInsurance(cart);
  const goOn = async () => {
    const saved = answered === cart ? cart : await step.save(answered);
    if (saved) await finish(saved);
  };

  return (
    <Step
      step={step}
      head={head}
      footer={
        <StepFooter
          priceTitle={t('NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE')}
          price={{ money: wantsInsurance ? total : 0 }}
          button={{
            text: t('NATIVE_BUTTON_CONTINUE'),
            onPress: goOn,
          }}
        />
      }
    >
      <TravelInsuranceOffer
        price={MessageFormat.formatCurrency(total)}
        unit={`${cart.getCartCurrencyCode()} · ${people}`}
        wantsInsurance={wantsInsurance}
        uninsured={getUninsuredNames(answered)}
        onAnswer={setWanted}
      />
      {notices}
    </Step>
  );
};

/** Offers between bags and extras to insure everybody on the trip. */
const InternationalInsurance = (props: StepPropsOf<'INTERNATIONAL_INSURANCE'>) => {
  // It belongs to the step of the bags, and the flow goes on from there.
  const { MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE: pageName } = ScreenNames;
  const step = useStep({ ...props, pageName }, { name: 'baggage', event: null });
  return (
    <StepGuard step={step} data={step.trip}>
      {(trip) => <Content {...{ step, ...trip }} insurer={props.insurer} />}
    </StepGuard>
  );
};

InternationalInsurance.navigatorStyle = transparentTopBarStyle;

export default InternationalInsurance;
