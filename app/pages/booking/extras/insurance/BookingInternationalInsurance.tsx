import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { transparentTopBarStyle } from '#/components/booking/useRouteHeader';
import { TravelInsuranceOffer } from '#/components/extras/insurance/TravelInsuranceOffer';
import { useInsuranceHeader } from '#/components/extras/insurance/useInsuranceHeader';
import {
  type BookingStepControl,
  adjustAmountDue,
  Step,
  StepFooter,
  StepGuard,
  useBookingStep,
} from '#/components/step';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { ScreenNames } from '#/config/ScreenNames';
import { closeNavigationButton } from '#/config/tabs';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import type { AncillaryOfferUIModel } from '#/models/booking/bookingOffers';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { setEnableInsuranceAncillarySelect } from '#/store/bookingFlowActions';

import { getInsuranceCost, isInsuranceInCart, getUninsuredNames, setInsurance } from './insurance';

interface InsuranceProps {
  ancillary: AncillaryOfferUIModel;
  /** Takes what was chosen by who goes back, and is not saved yet. */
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
  /** With another answer than the airline has. */
  const [draft, setDraft] = useState<BookingShoppingCartUIModel>();
  // What an earlier visit has put into the cart is an answer too.
  const hasIt = isInsuranceInCart(cart, product);
  const wantsInsurance =
    isAnswered || hasIt ? isInsuranceInCart(draft ?? cart, product) : undefined;

  const answer = (wants: boolean) => {
    setDraft(hasIt === wants ? undefined : setInsurance(cart, product, wants));
    dispatch(setEnableInsuranceAncillarySelect(true));
  };
  const goOn = async () => {
    if (draft && !(await step.save(draft))) return;
    setDraft(undefined);
    step.next();
  };
  const handOver = useEffectEvent(() => draft && onLeave(draft));
  useEffect(() => () => void handOver(), []);

  /** The total follows the answer at once, as it follows seats while they are chosen. */
  const getAmountDue = () => {
    const more = draft ? [getInsuranceCost(draft), -getInsuranceCost(cart)] : [];
    return adjustAmountDue(step.getAmountDue(), cart, ...more);
  };

  const head = useInsuranceHeader();
  const { total, currencyCode } = product.currency ?? {};
  return (
    <Step
      step={{ ...step, getAmountDue }}
      head={head}
      footer={
        <StepFooter
          button={{
            text: t('NATIVE_BUTTON_CONTINUE'),
            isDisabled: wantsInsurance === undefined,
            onPress: goOn,
          }}
        >
          {wantsInsurance === undefined && (
            <Text variant="strong" tone="quiet">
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
        uninsured={getUninsuredNames(draft ?? cart)}
        onAnswer={answer}
      />
    </Step>
  );
};

/** Offers between extras and payment to insure everybody, where the insurer sells to the whole party. */
const BookingInternationalInsurance = (
  props: StepPropsOf<'BOOKING_ANCILLARIES_BOOKING_INTERNATIONAL_INSURANCE'>,
) => {
  // It belongs to the step of the extras, and the flow goes on from there.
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
// The cross goes back, too, and the answer is kept.
BookingInternationalInsurance.navigatorButtons = {
  rightButtons: [{ ...closeNavigationButton, id: 'back' }],
};

export default BookingInternationalInsurance;
