import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Link from '#/components/controls/link/Link';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { Strong, Text, type TextTone, useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { PaymentRejectionReason } from '#/store/payment/payable';

interface RejectionText extends Record<'title' | 'subtitle' | 'text', TranslationKey> {
  tone: TextTone;
}

const REJECTION_TEXTS: Partial<Record<PaymentRejectionReason, RejectionText>> = {
  'declined-and-cancelled': {
    tone: 'link',
    title: 'NATIVE_BKN_FLOCK_MODAL_ERROR_PAYMENT_DECLINED',
    subtitle: 'NATIVE_BKN_FLOCK_MODAL_ERROR_RESERVATION_NOT_AVAILABLE',
    text: 'NATIVE_BKN_FLOCK_MODAL_ERROR_PAYMENT_ERROR_OCURRED',
  },
  'payment-not-completed': {
    tone: 'error',
    title: 'NATIVE_BKN_FLOCK_MODAL_ERROR_PAYMENT_DECLINED',
    subtitle: 'NATIVE_BKN_FLOCK_MODAL_ERROR_PAYMENT_NOT_COMPLETED',
    text: 'NATIVE_BKN_FLOCK_MODAL_ERROR_REVIEW_PAYMENT',
  },
  'reservation-cancelled': {
    tone: 'error',
    title: 'NATIVE_BKN_FLOCK_MODAL_ERROR_CANCELLED_RESERVATION',
    subtitle: 'NATIVE_BKN_FLOCK_MODAL_ERROR_RESERVATION_NOT_AVAILABLE',
    text: 'NATIVE_BKN_FLOCK_MODAL_ERROR_RESERVATION_LOCKED_PREVIOUSLY',
  },
};

interface Props {
  rejection?: PaymentRejectionReason;
  onClose: () => void;
  repeatSearch: () => unknown;
}

export const BookingRejectedModal = ({ rejection, onClose, repeatSearch }: Props) => {
  const t = useTranslations();
  const texts = rejection && REJECTION_TEXTS[rejection];
  if (!texts) return null;
  const canRetryPayment = rejection === 'payment-not-completed';
  const bookAgain = () => {
    onClose();
    repeatSearch();
  };
  return (
    <OverlayModalWrapper
      visible
      count={2}
      title={<Strong tone={texts.tone}>{t(texts.title)}</Strong>}
      accessibilityLabel={t(texts.title)}
      onPress={canRetryPayment ? onClose : bookAgain}
    >
      <View style={styles.content}>
        <Text variant="title" center>
          {t(texts.subtitle)}
        </Text>
        <Text center>{t(texts.text)}</Text>
        {canRetryPayment && (
          <Link underline onPress={onClose} containerStyles={styles.link}>
            {t('NATIVE_BKN_FLOCK_MODAL_ERROR_VERIFY_DATA')}
          </Link>
        )}
        <ButtonGeneral size="big" onPress={bookAgain}>
          {t('NATIVE_BKN_FLOCK_MODAL_ERROR_BOOK_AGAIN')}
        </ButtonGeneral>
      </View>
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  content: { gap: 12, padding: 20 },
  link: { alignSelf: 'center' },
});
