import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { useTranslations } from '#/components/text';
import { isProduction } from '#/config/appConfig';
import { goToWebview } from '#/config/goToWebview';
import { colors, metrics } from '#/config/theme';
import { UrlsManager } from '#/services/website/UrlsManager';
import { getLanguage } from '#/store/sessionSelectors';

import { DetailRow } from '../DetailRow';

interface Booking {
  pnrCode: string;
  lastName?: string | null;
}

interface Props extends Booking {
  previousTrips?: boolean;
}

export const getBaggageTrackerMicrositeUrl = (
  language: string,
  { pnrCode, lastName }: Booking,
): string => {
  const url = UrlsManager.getInstance().resolveBaggageTrackerMicrositeUrl(
    language,
    isProduction(),
    true,
  );
  return (url ?? '')
    .replace('*', () => encodeURIComponent((lastName ?? '').toUpperCase()))
    .replace('*%27', () => encodeURIComponent(pnrCode));
};

export const BaggageTracker = ({ previousTrips = false, ...booking }: Props) => {
  const t = useTranslations();
  const language = useSelector(getLanguage);
  const title = t('NATIVE_CKI_BAG_NOTIFY_BANNER_STATUS');
  return (
    <View style={!previousTrips && styles.footer}>
      <DetailRow
        icon={previousTrips ? 'BAGGAGE_TRACKING' : undefined}
        isLink
        requireInternet
        tone={previousTrips ? 'default' : 'link'}
        onPress={() => goToWebview(getBaggageTrackerMicrositeUrl(language, booking), title)}
      >
        {title}
      </DetailRow>
    </View>
  );
};

const styles = StyleSheet.create({
  footer: {
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderTopColor: colors.BENEFIT_LIGHT_BLUE_BORDER,
    borderBottomLeftRadius: metrics.borderRadius,
    borderBottomRightRadius: metrics.borderRadius,
    backgroundColor: colors.QV_LIGHTER_BLUE,
  },
});
