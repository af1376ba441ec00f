import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { Text, useTexts } from '#/components/text';
import { isProduction } from '#/config/appConfig';
import { goToWebview } from '#/config/goToWebview';
import { UrlsManager } from '#/services/website/UrlsManager';
import { getLanguage } from '#/store/sessionSelectors';

interface Booking {
  pnrCode: string;
  lastName?: string | null;
}

/** The page that follows the bags of a booking. */
export const getBaggageTrackerMicrositeUrl = (
  language: string,
  { pnrCode, lastName }: Booking,
): string => {
  const address = UrlsManager.getInstance().resolveBaggageTrackerMicrositeUrl(
    language,
    isProduction(),
    true,
  );
  return (address ?? '')
    .replace('*', () => encodeURIComponent((lastName ?? '').toUpperCase()))
    .replace('*%27', () => encodeURIComponent(pnrCode));
};

/** Leads to the page that tells where the bags of a booking are. */
export const BaggageTracker = (booking: Booking) => {
  const t = useTexts();
  const language = useSelector(getLanguage);
  const title = t('NATIVE_CKI_BAG_NOTIFY_BANNER_STATUS');
  return (
    <Touchable
      accessibilityRole="link"
      onPress={() => goToWebview(getBaggageTrackerMicrositeUrl(language, booking), title)}
      style={styles.row}
    >
      <Icon name="BAGGAGE_TRACKING" color="QV_LIGHT_BLUE" size={20} lineHeight={22} />
      <Text variant="strong" style={styles.label}>
        {title}
      </Text>
      <Icon name="CHEVRON_RIGHT" color="GREY" size={12} lineHeight={22} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  label: { flex: 1 },
});
