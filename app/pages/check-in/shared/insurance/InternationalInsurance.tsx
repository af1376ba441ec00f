import { useState } from 'react';

import { barOverHead } from '#/components/booking/useRouteHead';
import { PartyInsurance } from '#/components/extras/insurance/PartyInsurance';
import { useInsuranceHead } from '#/components/extras/insurance/useInsuranceHead';
import {
  Step,
  type StepControl,
  StepFooter,
  StepOf,
  type StepTrip,
  useStep,
} from '#/components/step';
import { useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { ScreenNames } from '#/config/ScreenNames';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';

import { useFinish } from '../useFinish';
import {
  addInsurance,
  getInsuranceTotal,
  type InsuranceOffer,
  isInsured,
  listForParty,
  nameUninsured,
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
  const t = useTexts();
  const head = useInsuranceHead();
  const { finish, notices } = useFinish(step, trip);
  // It begins as they travel: whoever has said no while booking need not say it again.
  const [isWanted, setWanted] = useState(isInsured(cart));
  const total = getInsuranceTotal(cart, insurer);
  const count = listForParty(cart).length;
  const unit = count === 1 ? 'NATIVE_ANCILLARIES_ADD_PAX2' : 'NATIVE_ANCILLARIES_ADD_PAX';
  const people = `${count} ${t(unit)}`;

  const insured = isInsured(cart) ? cart : addInsurance(cart, insurer);
  const answered = isWanted ? insured : removeInsurance(cart);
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
          price={{ money: isWanted ? total : 0 }}
          button={{
            text: t('NATIVE_BUTTON_CONTINUE'),
            onPress: goOn,
          }}
        />
      }
    >
      <PartyInsurance
        price={MessageFormat.formatCurrency(total)}
        unit={`${cart.getCartCurrencyCode()} · ${people}`}
        isWanted={isWanted}
        uninsured={nameUninsured(answered)}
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
    <StepOf step={step} work={step.trip}>
      {(trip) => <Content {...{ step, ...trip }} insurer={props.insurer} />}
    </StepOf>
  );
};

InternationalInsurance.navigatorStyle = barOverHead;

export default InternationalInsurance;
