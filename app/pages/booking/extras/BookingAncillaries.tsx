import { useSelector } from 'react-redux';

import { getBookingNavigatorButtons } from '#/components/booking/BookingBar';
import Card from '#/components/layout/card/Card';
import { LoadError } from '#/components/page/LoadError';
import { Notice } from '#/components/page/Notice';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { transparentTopBarStyle, useRouteHeader } from '#/components/booking/useRouteHeader';
import { useTripDates } from '#/components/booking/useTripDates';
import {
  type BookingStepControl,
  Step,
  StepFooter,
  StepGuard,
  useBookingStep,
} from '#/components/step';
import { useTranslations } from '#/components/text';
import { ScreenNames } from '#/config/ScreenNames';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getBookingAncillariesToShow } from '#/store/booking/bookingSelectors';

import { BagBoxes } from './BagBoxes';
import { arrangeBoxes, hasIncludedBridgePass } from './ancillaryBoxes';
import { OtherExtrasCarousel } from './OtherExtrasCarousel';
import { findSelectedExtra } from './findSelectedExtra';
import { IncludedZIVPassBanner } from './IncludedZIVPassBanner';
import { useInsuranceStep } from './insurance/useInsuranceStep';
import { PriorityBox } from './PriorityBox';
import { useLoadExtras } from './useLoadExtras';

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
  const t = useTranslations();
  const routeHeader = useRouteHeader({
    title: t('NATIVE_BOOKING_ANCILLARIES_HEADER_TITLE'),
    subtitle: useTripDates(),
    image: 'BOOKING_PASSENGERS_HEADER',
    overlap: 90,
  });
  const offers = useSelector(getBookingAncillariesToShow);
  const { isLoading, hasFailed, reload } = useLoadExtras(cart);
  const { baggage, priority, others } = arrangeBoxes(offers, cart);
  const isFareLocked = cart.isFareLockOfferSelected;
  // With a fare lock, only bags and priority boarding are sold. Extras selected before stay
  // visible, so that the user can remove them.
  const visibleOffers = isFareLocked
    ? others.filter((offer) => findSelectedExtra(cart, offer))
    : others;
  const insurance = useInsuranceStep(step, cart);
  return (
    <Step
      step={step}
      isLoading={isLoading}
      collapsingHeader={routeHeader}
      footer={
        <StepFooter
          button={{
            text: t('NATIVE_BOOKING_ANCILLARIES_SELECCTION_CTA'),
            onPress: insurance.continueToPayment,
          }}
        />
      }
    >
      {/* The user can continue without extras, so the error does not replace the page. */}
      {hasFailed && (
        <Card padding={0}>
          <LoadError onRetry={reload} />
        </Card>
      )}
      {isFareLocked && <Notice>{t('NATIVE_BOOKING_ANCILLARIES_HELD')}</Notice>}
      {baggage && <BagBoxes offer={baggage} cart={cart} />}
      {hasIncludedBridgePass(cart) && (
        <IncludedZIVPassBanner isRoundTrip={cart.getAllSegments().length > 1} />
      )}
      {priority instanceof AncillaryOfferUIModel && <PriorityBox offer={priority} cart={cart} />}
      {visibleOffers.length > 0 && <OtherExtrasCarousel offers={visibleOffers} cart={cart} />}
      {insurance.notice}
      {insurance.offerDialog}
    </Step>
  );
};

const BookingAncillaries = (props: StepPropsOf<'BOOKING_ANCILLARIES'>) => {
  const step = useBookingStep(props, { name: 'bookExtras', stepNumber: 5 });
  usePreloadScreens(NEXT_SCREENS);
  return (
    <StepGuard step={step} data={step.cart}>
      {(cart) => <Content step={step} cart={cart} />}
    </StepGuard>
  );
};

BookingAncillaries.navigatorStyle = transparentTopBarStyle;
BookingAncillaries.navigatorButtons = getBookingNavigatorButtons();

export default BookingAncillaries;
