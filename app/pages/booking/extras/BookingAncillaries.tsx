import { useSelector } from 'react-redux';

import { bookingButtons } from '#/components/booking/BookingBar';
import { Card } from '#/components/layout/card';
import { Failed } from '#/components/page/Failed';
import { Notice } from '#/components/page/Notice';
import { useNextScreens } from '#/components/page/useNextScreens';
import { barOverHead, useRouteHead } from '#/components/booking/useRouteHead';
import { useTripDates } from '#/components/booking/useTripDates';
import {
  type BookingStepControl,
  Step,
  StepFooter,
  StepOf,
  useBookingStep,
} from '#/components/step';
import { useTexts } from '#/components/text';
import { ScreenNames } from '#/config/ScreenNames';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getBookingAncillariesToShow } from '#/store/bookingSelectors';

import { BagBoxes } from './BagBoxes';
import { arrangeBoxes, hasPassIncluded } from './boxes';
import { FurtherBoxes } from './FurtherBoxes';
import { findHeld } from './heldExtras';
import { IncludedZIVPassBanner } from './IncludedZIVPassBanner';
import { useInsuranceStep } from './insurance/useInsuranceStep';
import { PriorityBox } from './PriorityBox';
import { useExtras } from './useExtras';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_ANCILLARIES: StepProps;
  }
}

const NEXT_SCREENS = [
  ScreenNames.BOOKING_ANCILLARIES_BOOKING_MODAL_BAGGAGE,
  ScreenNames.BOOKING_ANCILLARIES_BOOKING_INTERNATIONAL_INSURANCE,
  ScreenNames.BOOKING_ANCILLARIES_INDIVIDUAL_LEGS_ANCILLARY_MODAL,
  ScreenNames.BOOKING_ANCILLARIES_OPTIONS_ANCILLARY_MODAL,
  ScreenNames.BOOKING_ANCILLARIES_SELECT_PASSENGERS,
] as const;

interface ContentProps {
  step: BookingStepControl;
  cart: BookingShoppingCartUIModel;
}

const Content = ({ step, cart }: ContentProps) => {
  const t = useTexts();
  const head = useRouteHead({
    title: t('NATIVE_BOOKING_ANCILLARIES_HEADER_TITLE'),
    subtitle: useTripDates(),
    image: 'BOOKING_PASSENGERS_HEADER',
    overlap: 90,
  });
  const offers = useSelector(getBookingAncillariesToShow);
  const { isLoading, hasFailed, reload } = useExtras(cart);
  const { baggage, priority, others } = arrangeBoxes(offers, cart);
  const isHeld = cart.isFareLockOfferSelected;
  // A held fare is sold with bags and priority only. What was chosen before can still be seen and given back.
  const further = isHeld ? others.filter((offer) => findHeld(cart, offer)) : others;
  const insurance = useInsuranceStep(step, cart);
  return (
    <Step
      step={step}
      isLoading={isLoading}
      head={head}
      footer={
        <StepFooter
          button={{
            text: t('NATIVE_BOOKING_ANCILLARIES_SELECCTION_CTA'),
            onPress: insurance.goOn,
          }}
        />
      }
    >
      {/* Without extras the way on is still there. */}
      {hasFailed && (
        <Card padding={0}>
          <Failed onRetry={reload} />
        </Card>
      )}
      {isHeld && <Notice>{t('NATIVE_BOOKING_ANCILLARIES_HELD')}</Notice>}
      {baggage && <BagBoxes offer={baggage} cart={cart} />}
      {hasPassIncluded(cart) && (
        <IncludedZIVPassBanner isRoundTrip={cart.getAllSegments().length > 1} />
      )}
      {priority instanceof AncillaryOfferUIModel && <PriorityBox offer={priority} cart={cart} />}
      {further.length > 0 && <FurtherBoxes offers={further} cart={cart} />}
      {insurance.notice}
      {insurance.question}
    </Step>
  );
};

/** What a new booking can have beside its flights and seats. */
const BookingAncillaries = (props: StepPropsOf<'BOOKING_ANCILLARIES'>) => {
  const step = useBookingStep(props, { name: 'bookExtras', place: 5 });
  useNextScreens(NEXT_SCREENS);
  return (
    <StepOf step={step} work={step.cart}>
      {(cart) => <Content step={step} cart={cart} />}
    </StepOf>
  );
};

BookingAncillaries.navigatorStyle = barOverHead;
BookingAncillaries.navigatorButtons = bookingButtons();

export default BookingAncillaries;
