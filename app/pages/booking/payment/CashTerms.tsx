import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Link from '#/components/controls/link/Link';
import { AgreementCheckbox } from '#/components/form/AgreementCheckbox';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { getCashFormOfPayment } from '#/models/booking/financing';
import type { RootState } from '#/store/asyncActions';
import { getSiteMarket, getStorefrontData } from '#/store/sessionSelectors';

import type { PaymentSelection } from './usePaymentSelection';

export const CashTerms = ({ choice }: { choice: PaymentSelection }) => {
  const t = useTranslations();
  const shops = useSelector(
    ({ booking }: RootState) => getCashFormOfPayment(booking.paymentMethods)?.establishments,
  );
  const country = useSelector(getStorefrontData)?.name ?? '';
  const storeTranslation = useSelector(getSiteMarket);
  const openTerms = () =>
    NavigationService.showModal({
      screen: ScreenNames.WEB_VIEW,
      title: t('NATIVE_BOOKING_PAYMENT_CASH_TERMS_INFO_LINK'),
      passProps: { uri: t('NATIVE_BOOKING_PAYMENT_CASH_TERMS_LINK', { storeTranslation }) },
    });
  const openPrivacyNotice = () =>
    NavigationService.showModal({
      screen: ScreenNames.PRIVACY_POLICY,
      passProps: { tabBasedAppStarted: true },
    });
  return (
    <Card padding={16} style={[softShadow, styles.card]}>
      <Text>
        {t('NATIVE_BOOKING_PAYMENT_CASH_HOW', { country, shops: shops?.join(', ') ?? '' })}
      </Text>
      <AgreementCheckbox
        text={t('NATIVE_BOOKING_PAYMENT_CASH_ACCEPT')}
        isAccepted={choice.acceptsTerms}
        onPress={() => choice.setAcceptsTerms(!choice.acceptsTerms)}
      />
      <View style={styles.links}>
        <Link onPress={openTerms}>{t('NATIVE_BOOKING_PAYMENT_CASH_TERMS_INFO_LINK')}</Link>
        <Link onPress={openPrivacyNotice}>
          {t('NATIVE_BOOKING_PAYMENT_CASH_TERMS_PRIVACY_LINK')}
        </Link>
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 12 },
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, rowGap: 12 },
});
