import { useSelector } from 'react-redux';

import { useTranslations } from '#/components/text';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import {
  getActiveSegment,
  getLegFlightStatus,
  hasLastFlightLeft,
} from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import {
  getNamesWithoutDocuments,
  haveAllUsersCheckedInByLegCode,
} from '#/models/trips/travelerCheckin';
import { getDocumentCheck } from '#/models/trips/legTravelers';
import { getStorefrontSsrAdocFlag } from '#/store/trips/tripStatus';

import { NotifiationCardTwo } from '../NotifiationCardTwo';
import { NotificationBox } from './NotificationBox';
import { openDocumentSite } from './openDocumentSite';
import { TimaticNotOkToBoardCard } from './TimaticNotOkToBoardCard';

interface Props {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  showsVerified?: boolean;
  /**
   * False if the page already lists the travelers who may not board. The pages of a trip do so in the
   * notice about the counter, if the passes are only there.
   */
  listsRefusedTravelers?: boolean;
}

export const DocumentNotices = ({
  pnr,
  leg,
  showsVerified = false,
  listsRefusedTravelers = !pnr.tsaRequired,
}: Props) => {
  const t = useTranslations();
  const asksForDocuments = useSelector(getStorefrontSsrAdocFlag);
  const { legCode } = leg;
  const refusedTravelers = listsRefusedTravelers ? getNamesWithoutDocuments(pnr, legCode) : [];
  // The counter checks the documents of travelers who get their passes there.
  const check = getDocumentCheck(pnr, legCode, asksForDocuments && !pnr.tsaRequired);
  const isCancelled = getLegFlightStatus(leg, getActiveSegment(leg)) === 'CANCELLED';
  if (hasLastFlightLeft(leg) || isCancelled) return null;
  return (
    <>
      {refusedTravelers.length > 0 && (
        <TimaticNotOkToBoardCard notOkToBoardTravelers={refusedTravelers} />
      )}
      {check === 'missing' && haveAllUsersCheckedInByLegCode(pnr, legCode) && (
        <NotificationBox
          title={t('NATIVE_CKN_APP_SSR_ADOC_NO_VERIFIED_DOCS')}
          bodyText={t('NATIVE_CKN_APP_SSR_ADOC_WARNING_VALIDATE_DOCUMENTS')}
          linkText={t('NATIVE_HOME_UPLOAD_DOCUMENTS')}
          onPressLink={openDocumentSite}
        />
      )}
      {check === 'verified' && showsVerified && (
        <NotifiationCardTwo color="QV_CREAM" image="DOCUMENT_VERIFIED" showCloseBtn>
          {t('NATIVE_CKN_APP_SSR_ADOC_VERIFIED_DOCS')}
        </NotifiationCardTwo>
      )}
    </>
  );
};
