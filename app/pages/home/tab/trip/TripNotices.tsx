import { useState } from 'react';
import { useSelector } from 'react-redux';

import { useDeviceToken } from '#/components/account/device-token/useDeviceToken';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import { AppConfig, URLNames } from '#/config/appConfig';
import { getTimaticNotOKPassengers } from '#/models/cart/timaticPeople';
import {
  getAllUsersAreCheckedInByLegCode,
  getIsAnyUserCheckedIn,
} from '#/models/trips/travelerCheckin';
import { getShouldShowSsrAlert } from '#/models/trips/travelersOfLeg';
import { openAddress } from '#/platform/open-address';
import type { TimedLeg } from '#/store/trips/legTimes';
import { getStorefrontSsrAdocFlag } from '#/store/trips/tripStatus';

/** Where travel documents are checked outside the app. */
const openDocumentSite = () => openAddress(`${AppConfig.getURL(URLNames.BASE_URL)}/sabre/login`);

/** Without a push token nobody hears of a new gate. */
const NoAlertsNotice = () => {
  const t = useTexts();
  const hasNoToken = useDeviceToken() === '';
  const [isClosed, setIsClosed] = useState(false);
  if (!hasNoToken || isClosed) return null;
  return (
    <Notice
      title={t('NATIVE_NOTIFICATIONS_REINSTALL_TITLE')}
      action={{ label: t('NATIVE_BUTTON_CLOSE'), onPress: () => setIsClosed(true) }}
    >
      {t('NATIVE_NOTIFICATIONS_REINSTALL_DESCRIPCION')}
    </Notice>
  );
};

/** What the travellers of a leg have to know or to bring in order. */
export const TripNotices = ({ pnr, leg }: TimedLeg) => {
  const t = useTexts();
  const asksForDocuments = useSelector(getStorefrontSsrAdocFlag);
  const { legCode } = leg;
  // Before check-in nobody's documents have been looked at.
  const refused = getIsAnyUserCheckedIn(pnr, legCode)
    ? getTimaticNotOKPassengers(pnr.getCartForLeg(legCode)?.getAllTravelers() ?? [])
    : [];
  const owesDocuments =
    getShouldShowSsrAlert(pnr, asksForDocuments) && getAllUsersAreCheckedInByLegCode(pnr, legCode);
  return (
    <>
      {refused.length > 0 && (
        <Notice
          kind="warning"
          title={t(
            refused.length > 1
              ? 'NATIVE_TIMATIC_CHECK_IN_NOT_UNSUCCESSFUL_PLURAL'
              : 'NATIVE_TIMATIC_CHECK_IN_NOT_UNSUCCESSFUL',
          )}
        >
          {refused.join('\n')}
        </Notice>
      )}
      {owesDocuments && (
        <Notice
          kind="warning"
          title={t('NATIVE_CKN_APP_SSR_ADOC_NO_VERIFIED_DOCS')}
          action={{ label: t('NATIVE_HOME_UPLOAD_DOCUMENTS'), onPress: openDocumentSite }}
        >
          {t('NATIVE_CKN_APP_SSR_ADOC_WARNING_VALIDATE_DOCUMENTS')}
        </Notice>
      )}
      <NoAlertsNotice />
    </>
  );
};
