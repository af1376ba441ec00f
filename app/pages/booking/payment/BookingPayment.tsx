import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import ButtonDestinationType from '#/components/controls/button-destination-type';
import { Link } from '#/components/controls/link';
import { useStableCallback } from '#/components/form/useStableCallback';
import { Loaded } from '#/components/page/Loaded';
import { useLoad } from '#/components/page/useLoad';
import { usePayment } from '#/components/payment';
import { payableBooking } from '#/components/payment/payableBooking';
import {
  type BookingStepControl,
  Step,
  StepFooter,
  StepOf,
  useBookingStep,
} from '#/components/step';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import TranslateManager from '#/config/TranslateManager';
import { colors } from '#/config/theme';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getBridgePasses } from '#/models/booking/bridgePasses';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getBookingDue } from '#/store/bookingSelectors';

import { CardRow } from './CardRow';
import { CashTerms } from './CashTerms';
import { Financing } from './financing/Financing';
import { HeldFareRefusal } from './HeldFareRefusal';
import { Purchase } from './Purchase';
import { useChoice } from './useChoice';
import { useInsuranceOffer } from './useInsuranceOffer';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PAYMENT: StepProps;
  }
}

declare module '#/flows/engine/FlowPassProps' {
  interface FlowPassProps {
    /** Everybody has the pass over the border bridge, or only for some of the way. */
    isZIV?: boolean;
    isSinglePassZIV?: boolean;
  }
}

interface ContentProps {
  step: BookingStepControl;
  cart: BookingShoppingCartUIModel;
}

const Tabs = ({ isCash, onPress }: { isCash: boolean; onPress: (isCash: boolean) => void }) => {
  const t = useTexts();
  const looks = {
    colorActive: styles.chosen,
    colorInactive: styles.other,
    indicatorActive: styles.chosenLine,
    indicatorInactive: styles.otherLine,
  };
  return (
    <View role="tablist" style={styles.tabs}>
      {([false, true] as const).map((isOfCash) => (
        <ButtonDestinationType
          key={String(isOfCash)}
          {...looks}
          title={t(isOfCash ? 'NATIVE_BOOKING_PAYMENT_CASH' : 'NATIVE_BOOKING_PAYMENT_CARD')}
          active={isCash === isOfCash}
          onPress={() => onPress(isOfCash)}
        />
      ))}
    </View>
  );
};

const Content = ({ step, cart }: ContentProps) => {
  const t = useTexts();
  const due = useSelector(getBookingDue);
  const choice = useChoice();
  const payable = payableBooking(cart, due);
  const payment = usePayment(payable, choice.entry);
  const forgetCode = useStableCallback(() => {
    if (payment.failures > 0) choice.forgetCode();
  });
  useEffect(forgetCode, [forgetCode, payment.failures]);
  const means = useLoad(payable.id, (dispatch) => dispatch(payable.getMeans()));
  const pay = async () => {
    if (await payment.pay()) step.next(getBridgePasses(cart));
  };
  const insurance = useInsuranceOffer(step, cart, pay);
  const total = { ...due, money: cart.meta?.total?.currency?.total ?? 0 };

  return (
    <Step
      step={step}
      footer={
        <StepFooter
          button={{
            text: t('NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE'),
            isDisabled: !payment.isReady,
            onPress: insurance.payOrOffer,
          }}
        />
      }
    >
      <Purchase cart={cart} />
      <Loaded load={means}>
        {() => (
          <>
            {choice.canPayCash && <Tabs isCash={choice.isCash} onPress={choice.setCash} />}
            {choice.isCash ? (
              <CashTerms choice={choice} />
            ) : (
              <>
                <CardRow choice={choice} failures={payment.failures} />
                <Financing choice={choice} total={total} />
              </>
            )}
          </>
        )}
      </Loaded>
      <Link
        onPress={() =>
          void NavigationService.showModal({ screen: ScreenNames.BOOKING_PAYMENT_FARE_RULES })
        }
      >
        {t('NATIVE_BOOKING_PAYMENT_CASH_TERMS_RULES_LINK')}
      </Link>
      {insurance.offer}
      {payment.notices}
      <HeldFareRefusal
        refusal={payment.refusal}
        onClose={payment.forgetRefusal}
        onBookAgain={step.leave}
      />
    </Step>
  );
};

/** The screen BOOKING_PAYMENT: what is booked, how it is paid, and the press that does it. */
const BookingPayment = (props: StepPropsOf<'BOOKING_PAYMENT'>) => {
  const step = useBookingStep(props, { name: 'bookPayment', place: 6 });
  return (
    <StepOf step={step} work={step.cart}>
      {(cart) => <Content step={step} cart={cart} />}
    </StepOf>
  );
};

BookingPayment.navigatorOptions = {
  get title() {
    return TranslateManager.get('NATIVE_CHECKOUT_PAYMENT_INFORMATION');
  },
};

export default BookingPayment;

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row' },
  chosen: { color: colors.QV_LIGHT_BLUE },
  other: { color: colors.GREY },
  chosenLine: { height: 2, backgroundColor: colors.QV_LIGHT_BLUE },
  otherLine: { height: StyleSheet.hairlineWidth, backgroundColor: colors.GREY_LIGHT },
});
