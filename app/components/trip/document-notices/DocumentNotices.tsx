import { useState } from 'react';
import { useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import { getTimaticNotOKPassengers } from '#/models/cart/timaticPeople';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import {
  getActiveSegment,
  getLegFlightStatus,
  hasLastFlightLeft,
} from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import {
  getIsAnyUserCheckedIn,
  haveAllUsersCheckedInByLegCode,
} from '#/models/trips/travelerCheckin';
import { getDocumentCheck } from '#/models/trips/travelersOfLeg';
import { getStorefrontSsrAdocFlag } from '#/store/trips/tripStatus';

import { openDocumentSite } from './openDocumentSite';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  /** Tells also that all is in order, until the traveller has taken note. */
  showsVerified?: boolean;
  /** False where it was told already who may not board. */
  namesRefused?: boolean;
}

/** Whose travel documents are not in order yet, and where to bring them so. */
export const DocumentNotices = ({
  pnr,
  leg,
  showsVerified = false,
  namesRefused = true,
}: Props) => {
  const t = useTexts();
  const asksForDocuments = useSelector(getStorefrontSsrAdocFlag);
  const { legCode } = leg;
  // Before check-in nobody's documents have been looked at.
  const refused =
    namesRefused && getIsAnyUserCheckedIn(pnr, legCode)
      ? getTimaticNotOKPassengers(pnr.getCartForLeg(legCode)?.getAllTravelers() ?? [])
      : [];
  const check = getDocumentCheck(pnr, legCode, asksForDocuments);
  const [isNoted, setNoted] = useState(false);
  // Nobody boards a flight that is cancelled, with papers or without.
  const isCancelled = getLegFlightStatus(leg, getActiveSegment(leg)) === 'CANCELLED';
  if (hasLastFlightLeft(leg) || isCancelled) return null;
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
      {check === 'owed' && haveAllUsersCheckedInByLegCode(pnr, legCode) && (
        <Notice
          kind="warning"
          title={t('NATIVE_CKN_APP_SSR_ADOC_NO_VERIFIED_DOCS')}
          action={{ label: t('NATIVE_HOME_UPLOAD_DOCUMENTS'), onPress: openDocumentSite }}
        >
          {t('NATIVE_CKN_APP_SSR_ADOC_WARNING_VALIDATE_DOCUMENTS')}
        </Notice>
      )}
      {check === 'verified' && showsVerified && !isNoted && (
        <Notice
          kind="good"
          title={t('NATIVE_CKN_APP_SSR_ADOC_VERIFIED_DOCS')}
          onClose={() => setNoted(true)}
        />
      )}
    </>
  );
};
