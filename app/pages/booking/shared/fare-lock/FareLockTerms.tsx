import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { Text, useTranslations } from '#/components/text';
import { formatDateTime, toDate } from '#/config/dates';
import { MessageFormat } from '#/config/MessageFormat';
import { getBookingTotal } from '#/store/booking/bookingSelectors';
import { useConfig } from '#/store/storeHooks';

import { useFareLock } from './useFareLock';

interface Props {
  visible: boolean;
  onClose: () => void;
}

const HOURS_PER_DAY = 24;

export const FareLockTerms = ({ visible, onClose }: Props) => {
  const t = useTranslations();
  const config = useConfig();
  const { money } = useSelector(getBookingTotal);
  const fareLock = useFareLock();
  if (!fareLock) return null;
  const { price, currency, days } = fareLock;
  const expiry = toDate().add(days, 'day').format('YYYY-MM-DDTHH:mm');
  const total = MessageFormat.formatCurrency(money, { alwaysShowsCents: true });
  return (
    <OverlayModalWrapper
      visible={visible}
      title={t('NATIVE_BKN_APP_FARE_LOCK')}
      ignoresBackdropPress
      closesOnBack
      onPress={onClose}
    >
      <View style={styles.terms}>
        <Text tone="secondary">{t('NATIVE_BKN_FLOCK_MODAL_TERMS')}</Text>
        <Markdown>
          {t('NATIVE_BKN_APP_FLOCK_BANNER_TERMS_SUBTITLE', {
            total,
            price,
            currency,
            datetime: formatDateTime({ date: expiry, ...config }),
          })}
        </Markdown>
        <Text variant="strong">{`${t('NATIVE_BOOKING_PAX_INFO_FORM_LINK_RULES')}:`}</Text>
        <Markdown>
          {t('NATIVE_BKN_FLOCK_BANNER_TERMS_CONTENT_USA', {
            total,
            fareLockPrice: price,
            fareLockCurrencyCode: currency,
            hours: days * HOURS_PER_DAY,
          })}
        </Markdown>
      </View>
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({ terms: { gap: 12, padding: 20, paddingTop: 0 } });
