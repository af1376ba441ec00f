import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import OverlayBigHeaderModalWrapper from '#/components/overlays/overlay-big-header-modal-wrapper/OverlayBigHeaderModalWrapper';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { useIsBusy } from '#/flows/engine/busyScreens';
import type { BookingCurrencyValue } from '#/models/booking/moneyTransformers';

const COVERAGE_TEXTS = [
  'NATIVE_BOOKING_MODAL_TRAVELER_INSURANCE_BODY_MEDICAL',
  'NATIVE_BOOKING_MODAL_TRAVELER_INSURANCE_BODY_BAGGAGE',
  'NATIVE_BOOKING_MODAL_TRAVELER_INSURANCE_BODY_WEATHER_CANCELATION',
] as const;

interface Props {
  visible: boolean;
  price?: BookingCurrencyValue | null;
  selectInsurance: () => void;
  continueWithoutInsurance: () => void;
}

export const InsuranceOffer = ({
  visible,
  price,
  selectInsurance,
  continueWithoutInsurance,
}: Props) => {
  const t = useTranslations();
  const isSaving = useIsBusy();
  return (
    <OverlayBigHeaderModalWrapper
      visible={visible}
      showClose={false}
      customBackground="SVI_HEADER"
      title={t('NATIVE_BOOKING_MODAL_TRAVELER_INSURANCE_TITLE')}
      showCancel
      cancelLabel={t('NATIVE_BOOKING_MODAL_TRAVELER_INSURANCE_CTA_EXIT')}
      onCancelPress={() => !isSaving && continueWithoutInsurance()}
    >
      <View style={styles.content}>
        <Text tone="secondary">{t('NATIVE_BOOKING_MODAL_TRAVELER_INSURANCE_BODY')}</Text>
        <View>
          {COVERAGE_TEXTS.map((key) => (
            <View key={key} style={styles.row}>
              <Text style={styles.name}>{t(key)}</Text>
              <Icon name="CHECK" color="QV_GREEN" size={12} lineHeight={12} />
            </View>
          ))}
        </View>
        <Text variant="strong">
          {MessageFormat.formatCurrency(price?.total)}
          <Text variant="caption">{` ${price?.currencyCode} ${t('NATIVE_ANCILLARIES_PER_PAX')}`}</Text>
        </Text>
        <ButtonGeneral
          type="outline"
          color="QV_LIGHT_BLUE"
          size="big"
          isLoading={isSaving}
          disabled={isSaving}
          onPress={selectInsurance}
        >
          {t('NATIVE_BOOKING_MODAL_TRAVELER_INSURANCE_CTA')}
        </ButtonGeneral>
      </View>
    </OverlayBigHeaderModalWrapper>
  );
};

const styles = StyleSheet.create({
  content: { gap: 16, padding: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 32 },
  name: { flex: 1 },
});
