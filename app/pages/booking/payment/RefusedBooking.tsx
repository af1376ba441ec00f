import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Link } from '#/components/controls/link';
import { OverlayModalWrapper } from '#/components/overlays/overlay-modal-wrapper';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { Refusal } from '#/store/payment/payable';
import { Text, useTexts } from '#/components/text';

interface Words {
  title: TranslationKey;
  subtitle?: TranslationKey;
  text: TranslationKey;
}

const HELD_FARE = {
  'declined-and-cancelled': {
    title: 'NATIVE_BKN_FLOCK_MODAL_ERROR_PAYMENT_DECLINED',
    subtitle: 'NATIVE_BKN_FLOCK_MODAL_ERROR_RESERVATION_NOT_AVAILABLE',
    text: 'NATIVE_BKN_FLOCK_MODAL_ERROR_PAYMENT_ERROR_OCURRED',
  },
  'payment-not-completed': {
    title: 'NATIVE_BKN_FLOCK_MODAL_ERROR_PAYMENT_DECLINED',
    subtitle: 'NATIVE_BKN_FLOCK_MODAL_ERROR_PAYMENT_NOT_COMPLETED',
    text: 'NATIVE_BKN_FLOCK_MODAL_ERROR_REVIEW_PAYMENT',
  },
  'reservation-cancelled': {
    title: 'NATIVE_BKN_FLOCK_MODAL_ERROR_CANCELLED_RESERVATION',
    subtitle: 'NATIVE_BKN_FLOCK_MODAL_ERROR_RESERVATION_NOT_AVAILABLE',
    text: 'NATIVE_BKN_FLOCK_MODAL_ERROR_RESERVATION_LOCKED_PREVIOUSLY',
  },
} as const satisfies Partial<Record<Refusal, Words>>;

/** Whoever pays the whole fare has held none. */
const WHOLE_FARE: Record<keyof typeof HELD_FARE, Words> = {
  ...HELD_FARE,
  'payment-not-completed': {
    title: 'NATIVE_BKN_FLOCK_MODAL_ERROR_PAYMENT_DECLINED',
    text: 'NATIVE_BKN_FLOCK_MODAL_ERROR_REVIEW_PAYMENT',
  },
  'reservation-cancelled': {
    ...HELD_FARE['reservation-cancelled'],
    text: 'NATIVE_BKN_FLOCK_MODAL_ERROR_PAYMENT_ERROR_OCURRED',
  },
};

interface Props {
  refusal?: Refusal;
  /** It was to hold the fare. */
  isHeldFare: boolean;
  /** Back to the card, where the booking still stands. */
  onClose: () => void;
  onBookAgain: () => void;
}

/** Tells what has become of a booking whose payment failed. */
export const RefusedBooking = ({ refusal, isHeldFare, onClose, onBookAgain }: Props) => {
  const t = useTexts();
  if (!refusal || !(refusal in HELD_FARE)) return null;
  const { title, subtitle, text }: Words = (isHeldFare ? HELD_FARE : WHOLE_FARE)[
    refusal as keyof typeof HELD_FARE
  ];
  const isStillThere = refusal === 'payment-not-completed';
  return (
    <OverlayModalWrapper
      visible
      count={2}
      title={t(title)}
      onPress={isStillThere ? onClose : onBookAgain}
    >
      <View style={styles.content}>
        {subtitle && (
          <Text variant="title" center>
            {t(subtitle)}
          </Text>
        )}
        <Text center>{t(text)}</Text>
        {isStillThere ? (
          <>
            <ButtonGeneral size="big" onPress={onClose}>
              {t('NATIVE_BKN_FLOCK_MODAL_ERROR_VERIFY_DATA')}
            </ButtonGeneral>
            <Link onPress={onBookAgain} containerStyles={styles.link}>
              {t('NATIVE_BKN_FLOCK_MODAL_ERROR_BOOK_AGAIN')}
            </Link>
          </>
        ) : (
          <ButtonGeneral size="big" onPress={onBookAgain}>
            {t('NATIVE_BKN_FLOCK_MODAL_ERROR_BOOK_AGAIN')}
          </ButtonGeneral>
        )}
      </View>
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  content: { gap: 12, padding: 20 },
  link: { alignSelf: 'center' },
});
