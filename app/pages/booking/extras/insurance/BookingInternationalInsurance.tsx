import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { transparentTopBarStyle } from '#/components/booking/useRouteHeader';
import { TravelInsuranceOffer } from '#/components/extras/insurance/TravelInsuranceOffer';
import { useInsuranceHeader } from '#/components/extras/insurance/useInsuranceHeader';
import {
  type BookingStepControl,
  Step,
  StepFooter,
  StepGuard,
  useBookingStep,
} from '#/components/step';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { ScreenNames } from '#/config/ScreenNames';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { setBookingCart } from '#/store/api/bookingActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { setEnableInsuranceAncillarySelect } from '#/store/booking/bookingFlowActions';

import { isInsuranceInCart, getUninsuredNames, setInsurance } from './insurance';

interface InsuranceProps {
  ancillary: AncillaryOfferUIModel;
  /** Receives the changed cart if the user goes back without saving it. */
  onLeave: (cart: BookingShoppingCartUIModel) => void;
}

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_ANCILLARIES_BOOKING_INTERNATIONAL_INSURANCE: StepProps & InsuranceProps;
  }
}

interface ContentProps extends InsuranceProps {
  step: BookingStepControl;
  cart: BookingShoppingCartUIModel;
}

const Content = ({ step, cart, ancillary, onLeave }: ContentProps) => {
  const product = ancillary.ancillary!;
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const isAnswered = useSelector(
    ({ booking }: RootState) => booking.enableInsuranceAncillarySelect,
  );
  const isInsured = isInsuranceInCart(cart, product);
  const wantsInsurance = isAnswered || isInsured ? isInsured : undefined;

  // Saving replaces this cart by the server's.
  const unsavedCart = useRef<BookingShoppingCartUIModel>(undefined);
  const changeAnswer = (isWanted: boolean) => {
    if (isWanted !== isInsured) {
      unsavedCart.current = setInsurance(cart, product, isWanted);
      dispatch(setBookingCart(unsavedCart.current));
    }
    dispatch(setEnableInsuranceAncillarySelect(true));
  };
  const passUnsavedCartToCaller = useEffectEvent(() => {
    if (cart === unsavedCart.current) onLeave(cart);
  });
  useEffect(() => () => passUnsavedCartToCaller(), []);

  const insuranceHeader = useInsuranceHeader();
  const { total, currencyCode } = product.currency ?? {};
  return (
    <Step
      step={step}
      collapsingHeader={insuranceHeader}
      footer={
        <StepFooter
          button={{
            text: t('NATIVE_BUTTON_CONTINUE'),
            isDisabled: wantsInsurance === undefined,
            onPress: () => step.saveAndContinue(cart),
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
        price={`${t('NATIVE_BOOKING_ANCILLARY_PRICE_FROM')} ${MessageFormat.formatCurrency(total)}`}
        unit={`${currencyCode} ${t('NATIVE_ANCILLARIES_PER_PAX')}`}
        wantsInsurance={wantsInsurance}
        uninsuredNames={getUninsuredNames(cart)}
        onAnswer={changeAnswer}
      />
    </Step>
  );
};

const BookingInternationalInsurance = (
  props: StepPropsOf<'BOOKING_ANCILLARIES_BOOKING_INTERNATIONAL_INSURANCE'>,
) => {
  // This screen belongs to the extras step, and the flow continues from there.
  const { BOOKING_ANCILLARIES: pageName } = ScreenNames;
  const step = useBookingStep({ ...props, pageName }, { stepNumber: 5 });
  const { ancillary, onLeave } = props;
  return (
    <StepGuard step={step} data={step.cart}>
      {(cart) => <Content {...{ step, cart, ancillary, onLeave }} />}
    </StepGuard>
  );
};

BookingInternationalInsurance.navigatorStyle = transparentTopBarStyle;

export default BookingInternationalInsurance;
