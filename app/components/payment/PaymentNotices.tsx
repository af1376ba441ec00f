import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { OverlayModalWrapper } from '#/components/overlays/overlay-modal-wrapper';
import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { Strong, Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { useIsPaying } from '#/flows/engine/busyScreens';
import { Navigation, useScreenId } from '#/platform/navigation';
import { openAddress } from '#/platform/open-address';
import type { AppDispatch } from '#/store/asyncActions';
import { resetPaymentConfirmation } from '#/store/bookingFlowActions';
import { resetErrorHandling } from '#/store/errorActions';
import { isUnclear, type Refusal, type UnclearRefusal } from '#/store/payment/payable';
import { getStorefrontData } from '#/store/sessionSelectors';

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

const UNKNOWN = {
  'perhaps-charged': {
    title: 'NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_TITLE_APP',
    text: 'NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_SUBTITLE_APP',
  },
  'perhaps-booked': {
    title: 'NATIVE_PAYMENT_PERHAPS_BOOKED_TITLE',
    text: 'NATIVE_PAYMENT_PERHAPS_BOOKED_TEXT',
  },
} satisfies Record<UnclearRefusal, { title: TranslationKey; text: TranslationKey }>;

/** Nobody knows whether the card was charged, or the trip booked: the way on is by phone, and the purchase ends here. */
const Unknown = ({ refusal }: { refusal: UnclearRefusal }) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const number = useSelector(getStorefrontData)?.contactNumber ?? '';
  const close = async () => {
    await NavigationService.dismissAllModals();
    dispatch(resetPaymentConfirmation());
    dispatch(resetErrorHandling());
  };
  return (
    <OverlayModalWrapper
      visible
      count={1}
      title={t(UNKNOWN[refusal].title)}
      onPress={() => void close()}
    >
      <View style={styles.body}>
        <Text tone="quiet" center style={styles.text}>
          {t(UNKNOWN[refusal].text)}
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
  /** Somebody does not wait for the answer any longer. */
  onLeave: () => void;
}

/** What a payment says to who pays, beside the airline's own words in the error overlay. */
export const PaymentNotices = ({ kind, refusal, onRead, onLeave }: Props) => {
  const t = useTexts();
  // The pressed button answers first.
  const isPaying = useDeferredValue(useIsPaying());
  if (isPaying) return <Paying kind={kind} onLeave={onLeave} />;
  if (isUnclear(refusal)) return <Unknown refusal={refusal} />;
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
