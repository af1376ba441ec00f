import { Platform, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { OverlayFrame } from '#/components/overlays/overlay/OverlayFrame';
import { Text, useTranslations } from '#/components/text';
import { useAirportAdvice } from '#/components/trip/useAirportAdvice';
import { colors, metrics } from '#/config/theme';
import { getServicePage } from '#/models/trips/restrictedServices';
import { TOP_BAR_HEIGHT } from '#/platform/navigation';
import { openUrl } from '#/platform/open-url';
import { getLanguage } from '#/store/sessionSelectors';

import type { CounterCheckIn } from './findCounterCheckIn';
import { RestrictedServiceIcon } from './RestrictedServiceIcon';

const { height, scale } = metrics;
const SHARE = Platform.OS === 'ios' ? 0.6 : 0.68;
const SHEET_TOP = Math.max(height - Math.max(height * SHARE, scale(500)), TOP_BAR_HEIGHT);

interface Props extends CounterCheckIn {
  onRequestClose: () => void;
}

export const RestrictedSSRModal = ({ leg, service, onRequestClose }: Props) => {
  const t = useTranslations();
  const advice = useAirportAdvice(leg, 'checkIn');
  const pageUrl = getServicePage(service, useSelector(getLanguage));
  return (
    <OverlayFrame
      accessibilityLabel={t(service.title)}
      topBarTitle={t('NATIVE_PAGETITLE_MY_TRIPS')}
      closeButtonColor="WHITE"
      backdropColor={colors.BLACK_70_ALPHA}
      onBack={onRequestClose}
      onPress={onRequestClose}
      sheetTop={SHEET_TOP}
      visible
    >
      <View style={styles.card}>
        <RestrictedServiceIcon ssrCode={service.ssrCode} />
        <View style={styles.text}>
          <Text variant="strong" tone="link" center>
            {advice}
          </Text>
          <Text variant="heading" center level={2}>
            {t(service.title)}
          </Text>
          <Text center>{t(service.description)}</Text>
        </View>
        <ButtonGeneral
          color="QV_LIGHT_BLUE"
          onPress={() => (pageUrl ? openUrl(pageUrl) : onRequestClose())}
          size="big"
          style={styles.button}
        >
          {t(pageUrl ? 'NATIVE_CKI_APP_MSG_MORE_INFO_BTN' : 'NATIVE_CKI_APP_MSG_EXIT_BTN')}
        </ButtonGeneral>
      </View>
    </OverlayFrame>
  );
};

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 20,
    padding: 24,
    paddingTop: 40,
  },
  text: { gap: 8 },
  button: { alignSelf: 'stretch' },
});
