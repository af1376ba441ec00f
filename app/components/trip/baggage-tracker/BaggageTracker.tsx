import { useSelector } from 'react-redux';

import { useTexts } from '#/components/text';
import { isProduction } from '#/config/appConfig';
import { goToWebview } from '#/config/goToWebview';
import { UrlsManager } from '#/services/website/UrlsManager';
import { getLanguage } from '#/store/sessionSelectors';

import { DetailRow } from '../DetailRow';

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
    <DetailRow
      icon="BAGGAGE_TRACKING"
      isLink
      requireInternet
      onPress={() => goToWebview(getBaggageTrackerMicrositeUrl(language, booking), title)}
    >
      {title}
    </DetailRow>
  );
};
