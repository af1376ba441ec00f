import { useState } from 'react';

import { Failed } from '#/components/page/Failed';
import { Notice } from '#/components/page/Notice';
import { useNextScreens } from '#/components/page/useNextScreens';
import {
  Step,
  stepBar,
  type StepControl,
  StepFooter,
  StepOf,
  StepTotals,
  type StepTrip,
  useStep,
} from '#/components/step';
import { useTexts } from '#/components/text';
import { ScreenNames } from '#/config/ScreenNames';
import { isBusy } from '#/flows/engine/busyScreens';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getCostOf } from '#/models/cart/purchases';

import { useOffers } from '../shared/useOffers';
import { getBagTrip } from './chosenBags';
import { PointsBanner } from './PointsBanner';
import { SmallAircraftNotice } from './SmallAircraftNotice';
import { SpecialBaggage } from './SpecialBaggage';
import { TravelerBags } from './TravelerBags';
import { useFreeBags } from './useFreeBags';
import { useGoOn } from './useGoOn';
import { useHeldTrip } from './useHeldTrip';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE: LegStepProps;
  }
}

const NEXT_SCREENS = [ScreenNames.INTERNATIONAL_INSURANCE] as const;

const Content = ({ step, ...stepTrip }: StepTrip & { step: StepControl }) => {
  const { cart, leg } = stepTrip;
  const t = useTexts();
  const { isManageBooking } = step;
  const { load, offers } = useOffers({ cartId: cart.id ?? '', isManageBooking, page: 'baggage' });
  const isLookingUp = useHeldTrip(step, stepTrip);
  const offer = offers.getBaggageAncillaryOffer();
  const trip = getBagTrip(leg);
  const { redeem, choose, askFirst, question } = useFreeBags({ step, cart, trip, offer });
  const { goOn, notices } = useGoOn(step, stepTrip, offers);
  const [openPiece, onOpen] = useState<string>();

  return (
    <Step
      step={step}
      progress={3}
      isLoading={load.isLoading || isLookingUp}
      isOptional
      header={<StepTotals />}
      footer={
        <StepFooter
          priceTitle={t('NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE')}
          price={getCostOf(cart.getTravelerArray(), 'bag', 'carry-on')}
          button={{ text: t('NATIVE_BUTTON_CONTINUE'), onPress: goOn }}
        />
      }
    >
      {load.failure && (
        <Failed
          title={t('NATIVE_BAGGAGE_FAILURE_TITLE')}
          text={t('NATIVE_BAGGAGE_FAILURE_TEXT')}
          onRetry={load.reload}
        />
      )}
      {offer?.getExtraBagsOffer().length === 0 && (
        <Notice>{t('NATIVE_BAGGAGE_COUNTER_CLOSED')}</Notice>
      )}
      {isManageBooking && <PointsBanner pointsInCart={cart.getTotalShoppingCartPoints()} />}
      {cart.getTravelerArray().map((traveler, who) => (
        <TravelerBags
          key={traveler.id ?? who}
          {...{ cart, who, trip, offer, askFirst }}
          payment={isManageBooking ? { openPiece, onOpen } : undefined}
          onChange={(changed) => {
            // A key reaches them also while the airline has the cart.
            if (isBusy(step.props.componentId)) return;
            onOpen(undefined);
            step.keep(changed);
          }}
          onRedeem={redeem}
          onChooseBenefit={choose}
        />
      ))}
      {!trip.isInternational && <SmallAircraftNotice isManageBooking={isManageBooking} />}
      <SpecialBaggage />
      {question}
      {notices}
    </Step>
  );
};

/** Lets travellers add bags to a leg, and use the free ones of their tier and cards. */
const Bags = (props: StepPropsOf<'MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE'>) => {
  const step = useStep(props, { name: 'baggage' });
  useNextScreens(NEXT_SCREENS);
  return (
    <StepOf step={step} work={step.trip}>
      {(trip) => <Content step={step} {...trip} />}
    </StepOf>
  );
};

Bags.navigatorButtons = stepBar();

export default Bags;
