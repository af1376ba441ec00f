import { type ReactElement, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { LostItemsWarning } from '#/components/overlays/LostItemsWarning';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { Strong, Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { useIsPaying } from '#/flows/engine/busyScreens';
import type { LostItem } from '#/models/purchases/lostItems';
import { openUrl } from '#/platform/open-url';
import type { SentOrder } from '#/models/purchases/order';
import type { AppDispatch } from '#/store/asyncActions';
import { resetPaymentConfirmation } from '#/store/booking/bookingFlowActions';
import { resetErrorHandling } from '#/store/errors/errorActions';
import { orderAcknowledged } from '#/store/orders/orderActions';
import type {
  PaymentBlockReason,
  PaymentRejectionReason,
  UnpaidResult,
} from '#/store/payment/payable';
import { checkIsSignedIn, getStorefrontData } from '#/store/sessionSelectors';

import { getUncertainOrderText } from './orderTexts';
import { type OrderKind, PaymentInProgress } from './PaymentInProgress';

interface NoticeText {
  title: TranslationKey;
  text: TranslationKey;
}

const REJECTION_TEXTS = {
  declined: {
    title: 'NATIVE_PAYMENT_DECLINED_TITLE',
    text: 'NATIVE_PAYMENT_DECLINED_TEXT',
  },
  'bank-check': {
    title: 'NATIVE_PAYMENT_BANK_CHECK_TITLE',
    text: 'NATIVE_PAYMENT_BANK_CHECK_TEXT',
  },
  'cart-expired': {
    title: 'NATIVE_PAYMENT_EXPIRED_TITLE',
    text: 'NATIVE_PAYMENT_EXPIRED_TEXT',
  },
  'earlier-payment': {
    title: 'NATIVE_PAYMENT_EARLIER_TITLE',
    text: 'NATIVE_PAYMENT_EARLIER_TEXT',
  },
  'price-changed': {
    title: 'NATIVE_PAYMENT_PRICE_TITLE',
    text: 'NATIVE_PAYMENT_ERROR_PRICE',
  },
  unsent: {
    title: 'NATIVE_PAYMENT_UNSENT_TITLE',
    text: 'NATIVE_PAYMENT_UNSENT_TEXT',
  },
} satisfies Partial<Record<PaymentRejectionReason, NoticeText>>;

const BLOCK_REASON_TEXTS = {
  'perhaps-charged': getUncertainOrderText(),
  'perhaps-booked': getUncertainOrderText(true),
  'already-booked': {
    title: 'NATIVE_PAYMENT_ALREADY_BOOKED_TITLE',
    text: 'NATIVE_PAYMENT_ALREADY_BOOKED_TEXT',
  },
} satisfies Partial<Record<PaymentBlockReason, NoticeText>>;

interface PaymentBlockedModalProps extends Pick<Props, 'onDismiss' | 'onLeave'> {
  blockReason: keyof typeof BLOCK_REASON_TEXTS;
  uncertainOrder?: SentOrder;
}

/**
 * Ends the purchase, because a flight is already booked, or the payment may have been charged. The
 * user can call, or go to Home, which shows the result. A user who has called about an earlier
 * payment can pay.
 */
const PaymentBlockedModal = ({
  blockReason,
  uncertainOrder,
  onDismiss,
  onLeave,
}: PaymentBlockedModalProps) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const number = useSelector(getStorefrontData)?.contactNumber ?? '';
  const close = async () => {
    await onLeave();
    dispatch(resetPaymentConfirmation());
    dispatch(resetErrorHandling());
  };
  const continueAfterCall = (order: SentOrder) => {
    dispatch(orderAcknowledged(order));
    onDismiss();
  };
  return (
    <OverlayModalWrapper
      visible
      count={1}
      title={t(BLOCK_REASON_TEXTS[blockReason].title)}
      onPress={() => void close()}
    >
      <View style={styles.body}>
        <Text tone="secondary" center style={styles.text}>
          {t(BLOCK_REASON_TEXTS[blockReason].text)}
          <Strong tone="link">{number}</Strong>
        </Text>
        <ButtonGeneral
          size="big"
          icon="PHONE_FULL"
          iconColor="WHITE"
          iconSize={17}
          onPress={() => openUrl(`tel:${number}`)}
        >
          {t('NATIVE_MYB_MODAL_INVALID_CUPON_STATUS_CTA_APP')}
        </ButtonGeneral>
        {uncertainOrder && (
          <ButtonGeneral
            size="big"
            type="outline"
            color="QV_LIGHT_BLUE"
            onPress={() => continueAfterCall(uncertainOrder)}
          >
            {t('NATIVE_PAYMENT_HAS_CALLED')}
          </ButtonGeneral>
        )}
      </View>
    </OverlayModalWrapper>
  );
};

/** For an airline that only says that a seat was taken. */
const UNKNOWN_SEAT: LostItem = { reason: 'SEAT_TAKEN', code: '', travelerName: '' };

interface RejectionProps extends Pick<Props, 'onDismiss'> {
  rejection: Extract<UnpaidResult, { kind: 'refused' }>;
}

const SignedOut = ({ onDismiss }: Pick<Props, 'onDismiss'>) => {
  const t = useTranslations();
  const isSignedIn = useSelector(checkIsSignedIn);
  const signIn = () => {
    onDismiss();
    void NavigationService.showOverlay({ screen: ScreenNames.LOGIN_OVERLAY, passProps: {} });
  };
  return (
    <OverlayWarning
      visible={!isSignedIn}
      title={t('NATIVE_HOME_ORDER_REFUSED_TITLE')}
      description={t('NATIVE_PAYMENT_SIGNED_OUT_TEXT')}
      buttonRed={t('NATIVE_WELCOMELOGIN_LOGIN')}
      actionRedButton={signIn}
      buttonWhite={t('NATIVE_WELCOMELOGIN_CONTINUE')}
      actionWhiteButton={onDismiss}
    />
  );
};

const PaymentRejectedModal = ({ rejection, onDismiss }: RejectionProps) => {
  const t = useTranslations();
  const { rejectionReason } = rejection;
  switch (rejectionReason) {
    case 'items-lost':
      return (
        <LostItemsWarning lostItems={rejection.lostItems ?? [UNKNOWN_SEAT]} onDismiss={onDismiss} />
      );
    case 'signed-out':
      return <SignedOut onDismiss={onDismiss} />;
    // The page of the booking or of the held trip explains it.
    case 'reservation-cancelled':
    case 'payment-not-completed':
    case 'declined-and-cancelled':
    case 'hold-expired':
      return null;
    default:
      return (
        <OverlayWarning
          visible
          title={t(REJECTION_TEXTS[rejectionReason].title)}
          description={t(REJECTION_TEXTS[rejectionReason].text)}
          buttonRed={t('NATIVE_PAYMENT_UNDERSTOOD')}
          actionRedButton={onDismiss}
        />
      );
  }
};

interface Props {
  kind: OrderKind;
  outcome?: UnpaidResult;
  onDismiss: () => void;
  onLeave: () => Promise<unknown>;
}

/**
 * Shows the progress of a payment, and why it failed. The error overlay shows the messages of the
 * airline.
 */
export const PaymentNotices = ({
  kind,
  outcome,
  onDismiss,
  onLeave,
}: Props): ReactElement | null => {
  // The pressed button renders first.
  const isPaying = useDeferredValue(useIsPaying());
  if (isPaying) return <PaymentInProgress kind={kind} onLeave={onLeave} />;
  switch (outcome?.kind) {
    case 'refused':
      return <PaymentRejectedModal rejection={outcome} onDismiss={onDismiss} />;
    case 'ended':
      return outcome.blockReason === 'already-paid' ? null : (
        <PaymentBlockedModal
          blockReason={outcome.blockReason}
          uncertainOrder={outcome.uncertainOrder}
          onDismiss={onDismiss}
          onLeave={onLeave}
        />
      );
    case 'failed':
    case undefined:
      return null;
  }
};

const styles = StyleSheet.create({
  body: { gap: 20, padding: 20 },
  text: { paddingHorizontal: 20, paddingBottom: 20 },
});
