import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { OverlayModalWrapper } from '#/components/overlays/overlay-modal-wrapper';
import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { Strong, Text, useTexts } from '#/components/text';
import { ScreenNames } from '#/config/ScreenNames';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { useIsPaying } from '#/flows/engine/busyScreens';
import { Navigation, useScreenId } from '#/platform/navigation';
import { openAddress } from '#/platform/open-address';
import type { AppDispatch } from '#/store/asyncActions';
import { resetPaymentConfirmation } from '#/store/bookingFlowActions';
import { resetErrorHandling } from '#/store/errorActions';
import { isToldOnHome, type Refusal, type RefusalToldOnHome } from '#/store/payment/payable';
import { getStorefrontData } from '#/store/sessionSelectors';

import { describeUnclearOrder } from './describeOrder';
import { type OrderKind, Paying } from './Paying';

const REFUSALS = {
  declined: {
    title: 'NATIVE_PAYMENT_DECLINED_TITLE',
    text: 'NATIVE_PAYMENT_DECLINED_TEXT',
  },
  'bank-check': {
    title: 'NATIVE_PAYMENT_BANK_CHECK_TITLE',
    text: 'NATIVE_PAYMENT_BANK_CHECK_TEXT',
  },
  expired: {
    title: 'NATIVE_PAYMENT_EXPIRED_TITLE',
    text: 'NATIVE_PAYMENT_EXPIRED_TEXT',
  },
  'price-changed': {
    title: 'NATIVE_PAYMENT_PRICE_TITLE',
    text: 'NATIVE_PAYMENT_ERROR_PRICE',
  },
  unsent: {
    title: 'NATIVE_PAYMENT_UNSENT_TITLE',
    text: 'NATIVE_PAYMENT_UNSENT_TEXT',
  },
} satisfies Partial<Record<Refusal, { title: TranslationKey; text: TranslationKey }>>;

const SEAT_STEPS: readonly string[] = [
  ScreenNames.BOOKING_SEAT_SELECTION,
  ScreenNames.MY_TRIPS_CHECK_IN_SEAT_SELECTION,
];

const ENDINGS = {
  'perhaps-charged': describeUnclearOrder(),
  'perhaps-booked': describeUnclearOrder(true),
  'already-booked': {
    title: 'NATIVE_PAYMENT_ALREADY_BOOKED_TITLE',
    text: 'NATIVE_PAYMENT_ALREADY_BOOKED_TEXT',
  },
} satisfies Record<RefusalToldOnHome, { title: TranslationKey; text: TranslationKey }>;

interface EndingProps {
  refusal: RefusalToldOnHome;
  onLeave: () => Promise<unknown>;
}

/**
 * The purchase ends here: a flight of it is booked already, or nobody knows whether it is, or whether the card was
 * charged. The way on is by phone, or to Home, which tells of it.
 */
const Ending = ({ refusal, onLeave }: EndingProps) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const number = useSelector(getStorefrontData)?.contactNumber ?? '';
  const close = async () => {
    await onLeave();
    dispatch(resetPaymentConfirmation());
    dispatch(resetErrorHandling());
  };
  return (
    <OverlayModalWrapper
      visible
      count={1}
      title={t(ENDINGS[refusal].title)}
      onPress={() => void close()}
    >
      <View style={styles.body}>
        <Text tone="quiet" center style={styles.text}>
          {t(ENDINGS[refusal].text)}
          <Strong tone="link">{number}</Strong>
        </Text>
        <ButtonGeneral
          size="big"
          icon="PHONE_FULL"
          iconColor="WHITE"
          iconSize={17}
          onPress={() => openAddress(`tel:${number}`)}
        >
          {t('NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_CTA_APP')}
        </ButtonGeneral>
      </View>
    </OverlayModalWrapper>
  );
};

/** The cart no longer has the seat: it can be paid as it is, or with another one. Who had a seat before keeps that. */
const SeatTaken = ({ onRead }: Pick<Props, 'onRead'>) => {
  const t = useTexts();
  const screenId = useScreenId();
  const seats = Navigation.findBelow(screenId, SEAT_STEPS);
  const chooseAgain = () => {
    onRead();
    if (seats) void Navigation.popTo(seats);
  };
  return (
    <OverlayWarning
      visible
      title={t('NATIVE_SEATS_WARNING_NOT_AVAILABLE')}
      buttonRed={seats && t('TRANSACT_SEATMAP_CHOOSE_NEW')}
      actionRedButton={chooseAgain}
      buttonWhite={t('NATIVE_PAYMENT_SEAT_TAKEN_GO_ON')}
      actionWhiteButton={onRead}
    />
  );
};

interface Props {
  kind: OrderKind;
  refusal?: Refusal;
  onRead: () => void;
  /** Leads to Home, which tells what becomes of the payment. */
  onLeave: () => Promise<unknown>;
}

/** What a payment says to who pays, beside the airline's own words in the error overlay. */
export const PaymentNotices = ({ kind, refusal, onRead, onLeave }: Props) => {
  const t = useTexts();
  // The pressed button answers first.
  const isPaying = useDeferredValue(useIsPaying());
  if (isPaying) return <Paying kind={kind} onLeave={onLeave} />;
  if (isToldOnHome(refusal)) return <Ending {...{ refusal, onLeave }} />;
  if (refusal === 'seat-taken') return <SeatTaken onRead={onRead} />;
  if (!refusal || !(refusal in REFUSALS)) return null;
  const { title, text } = REFUSALS[refusal as keyof typeof REFUSALS];
  return (
    <OverlayWarning
      visible
      title={t(title)}
      description={t(text)}
      buttonRed={t('NATIVE_PAYMENT_UNDERSTOOD')}
      actionRedButton={onRead}
    />
  );
};

const styles = StyleSheet.create({
  body: { gap: 20, padding: 20 },
  text: { paddingHorizontal: 20, paddingBottom: 20 },
});
