import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { SendByEmail } from '#/components/form/SendByEmail';
import ExpandableBox from '#/components/layout/expandable-box/ExpandableBox';
import { AmountRow } from '#/components/layout/AmountRow';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { PaidCardsImagesEnum } from '#/components/payment/paymentMethods';
import { PaymentImage } from '#/components/payment/PaymentImage';
import { formatPurchaseTotal } from '#/components/payment/PurchaseLines';
import { Taxes } from '#/components/payment/Taxes';
import { TotalRow } from '#/components/payment/TotalRow';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';
import { sumAmounts } from '#/models/base/money';
import { getTotalBookingCartAndTaxes } from '#/models/booking/flightTotals';
import type { PassengerType } from '#/models/booking/passengerTypes';
import type { BookingConfirmationUIModel } from '#/models/booking/BookingConfirmationUIModel';
import type { PaidBooking } from '#/models/booking/paidBooking';
import { getPaidAmount } from '#/models/booking/paymentSummary';
import { isPurchaseVoid, type PurchaseStatus } from '#/models/purchases/purchaseStatus';
import { sendEmailItineraryRequest } from '#/store/api/boardingPassActions';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';

import { PassengerPriceBreakdown } from '../shared/purchase/PassengerPriceBreakdown';
import { BookingPriceBreakdown } from '../shared/purchase/BookingPriceBreakdown';
import { Section } from './Section';

/** The server lists the fee for cash payments among the taxes, as "PRO". */
const splitTaxes = ({ totalTax, taxDetails = {} }: CurrencyValue) => {
  const { PRO: cashFee = 0, ...taxes } = taxDetails;
  return {
    cashFee,
    taxes: { totalTax: totalTax && sumAmounts([totalTax, -cashFee]), taxDetails: taxes },
  };
};

const getInstallmentPlan = ({ primaryPayment: payment }: BookingConfirmationUIModel) =>
  payment && 'installments' in payment ? payment.installments : null;

const PaidCard = ({ confirmation }: PaidBooking) => {
  const t = useTranslations();
  const { primaryPayment: payment } = confirmation;
  const card = payment && 'maskedCcNumber' in payment ? payment : undefined;
  const number = card?.maskedCcNumber;
  const cardImage = card?.cardType && PaidCardsImagesEnum[card.cardType];
  const months = getInstallmentPlan(confirmation)?.numberOfMonths ?? 1;
  if (!number) return null;
  return (
    <View style={styles.card}>
      {cardImage && <PaymentImage name={cardImage} width={44} />}
      <Text tone="secondary">
        {[
          `**** ${number.slice(-4)}`,
          ...(months > 1 ? [t('NATIVE_BOOKING_CONFIRMATION_MONTHS', { months })] : []),
        ].join(' · ')}
      </Text>
    </View>
  );
};

const FareLockFee = (booking: PaidBooking) => {
  const t = useTranslations();
  const { total, currencyCode } = getPaidAmount(booking.confirmation.primaryPayment);
  return (
    <>
      {total !== undefined && (
        <AmountRow
          name={<Text tone="secondary">{t('NATIVE_BOOKING_CONFIRMATION_HELD_FOR')}</Text>}
          amount={<Text variant="figure">{formatPurchaseTotal(total, 0, currencyCode)}</Text>}
        />
      )}
      <PaidCard {...booking} />
    </>
  );
};

const Tickets = ({ confirmation }: PaidBooking) => {
  const t = useTranslations();
  return (
    <View>
      <Text variant="strong">{t('NATIVE_BOOKING_CONFIRMATION_TICKETS')}</Text>
      {confirmation.travelerInfo.map((traveler, index) => (
        <AmountRow
          key={index}
          name={<Text tone="secondary">{traveler.getTravelerName()}</Text>}
          amount={
            <Text tone="secondary" selectable>
              {traveler.ticketNumber}
            </Text>
          }
        />
      ))}
    </View>
  );
};

const Fares = ({ cart }: Pick<PaidBooking, 'cart'>) => {
  const t = useTranslations();
  const fares = cart.fareChoices?.collection;
  const flightType = t(
    fares?.size === 1
      ? 'NATIVE_BOOKING_CONFIRMATION_SUMMARY_FLIGHTS_DETAILS_TYPE_ONE_WAY'
      : 'NATIVE_BOOKING_CONFIRMATION_SUMMARY_FLIGHTS_DETAILS_TYPE_ROUND',
  );
  return getTotalBookingCartAndTaxes(fares).passengers.map((kind) => (
    <AmountRow
      key={kind.paxType}
      name={
        <Text tone="secondary">
          {t('NATIVE_BOOKING_CONFIRMATION_SUMMARY_FLIGHTS_DETAILS', {
            tickets: kind.quantity,
            flightType,
            paxType: t(
              `NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_TYPE_${kind.paxType as PassengerType}`,
            ),
          })}
        </Text>
      }
      amount={
        <Text tone="secondary">
          {MessageFormat.formatCurrency(kind.totalFlightAndFeesForPassengersType, {
            alwaysShowsCents: true,
          })}
        </Text>
      }
    />
  ));
};

const getReceiptTitle = (status: PurchaseStatus): TranslationKey => {
  if (status.kind === 'paid') return 'NATIVE_BOOKING_CONFIRMATION_RECEIPT';
  return isPurchaseVoid(status)
    ? 'NATIVE_BOOKING_CONFIRMATION_UNPAID'
    : 'NATIVE_BOOKING_CONFIRMATION_TO_PAY';
};

interface Props {
  booking: PaidBooking;
  status: PurchaseStatus;
  isPaidInShop: boolean;
}

export const Receipt = ({ booking, status, isPaidInShop }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const storefront = useSelector(getStorefront);
  const language = useSelector(getLanguage);
  const payerEmail = useSelector(
    ({ orders }: RootState) =>
      orders.find((order) => order.pnrCode === booking.pnrCode)?.payerEmail,
  );
  const [isOpen, setIsOpen] = useState(false);
  const { cart, confirmation, pnrCode, lastName, hold } = booking;
  const isPaid = status.kind === 'paid';
  const { currencyTotal: amount } = confirmation;
  const { cashFee, taxes } = splitTaxes(amount);
  const fees = {
    // The trip was reserved for a cash payment, but then paid by card, which costs no cash fee.
    cash: isPaid && !isPaidInShop ? 0 : cashFee,
    plan: getInstallmentPlan(confirmation)?.installmentFee?.total || 0,
  };
  const { passengers, totalTax } = getTotalBookingCartAndTaxes(cart.fareChoices?.collection);
  const send = async (email: string) =>
    !isFailure(
      await dispatch(
        sendEmailItineraryRequest({ storefront, language, email, lastName, reservation: pnrCode }),
      ),
    );
  return (
    <Section title={t(getReceiptTitle(status))}>
      <View>
        <Fares cart={cart} />
        <AmountRow
          name={<Text tone="secondary">{t('NATIVE_BKN_CART_TOTAL_TAXES')}</Text>}
          amount={
            <Text tone="secondary">
              {MessageFormat.formatCurrency(totalTax, { alwaysShowsCents: true })}
            </Text>
          }
        />
        <BookingPriceBreakdown {...{ cart, fees }} feeInTotal={cashFee} isWithoutFlights />
      </View>
      <ExpandableBox
        title={t(isOpen ? 'NATIVE_BKN_CART_HIDE_LIST' : 'NATIVE_BKN_CART_SHOW_LIST')}
        expanded={isOpen}
        onToggle={() => setIsOpen(!isOpen)}
      >
        <Text tone="secondary" style={styles.note}>
          {t('NATIVE_BKN_CART_TAX_DESC')}
        </Text>
        <PassengerPriceBreakdown passengers={passengers} />
      </ExpandableBox>
      <SectionSeparator />
      <View>
        <TotalRow
          total={sumAmounts([amount.total, -cashFee, fees.cash, fees.plan])}
          currencyCode={amount.currencyCode}
        />
        <Taxes amount={taxes} />
      </View>
      {hold?.reason === 'fare-lock' && <FareLockFee {...booking} />}
      {isPaid && (
        <>
          {!hold && <PaidCard {...booking} />}
          <Tickets {...booking} />
          <SendByEmail
            title={t('NATIVE_PAYMENT_DETAILS_SEND_TITLE')}
            send={send}
            sentText={t('NATIVE_PAYMENT_DETAILS_ALERT_TITLE')}
            address={payerEmail || cart.getTravelersCollection()?.find(({ email }) => email)?.email}
          />
          <Text tone="secondary">{t('NATIVE_PAYMENT_DETAILS_INVOICE')}</Text>
        </>
      )}
    </Section>
  );
};

const styles = StyleSheet.create({
  note: { marginBottom: 12 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
