import { useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import type { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import type { BoardingPassCollectionUIModel } from '#/models/trips/BoardingPassCollectionUIModel';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { shouldShowSsrPTBBMessage } from '#/models/trips/restrictedServices';
import { getStorefrontSsrPtbbFlag } from '#/store/trips/tripStatus';

import { takesMobilePasses } from './describePass';

/** The boarding group of companies' travellers. */
const COMPANY_ZONE = '2';

const capitalise = (name = ''): string =>
  name.charAt(0).toUpperCase() + name.slice(1).toLowerCase();

interface Props {
  pass: BoardingPassUIModel;
  passes: BoardingPassCollectionUIModel;
  pnr?: PNRUIModel | null;
  airports: AirportsMapUIModel;
}

/** What else the traveller of a pass has to know at the gate. */
export const PassNotices = ({ pass, passes, pnr, airports }: Props) => {
  const t = useTexts();
  const asksForPriority = useSelector(getStorefrontSsrPtbbFlag);
  const { legCode } = passes;
  const segmentCode = pass.segmentStatus?.segment.segmentCode;
  const departures = passes.items.flatMap(
    ({ segmentStatus }) => segmentStatus?.segment.departureAirport ?? [],
  );
  const withoutMobile = departures.filter((code) => !takesMobilePasses(airports, code));
  const company = pass.zone === COMPANY_ZONE && pnr?.clid?.b2BMessage ? pnr.clid : undefined;
  return (
    <>
      {withoutMobile.length > 0 && (
        <Notice kind="warning">
          {withoutMobile.length > 1
            ? t('INIT_CANNOT_USE_MOBILE_CHECKIN_MULTI')
            : t('INIT_CANNOT_USE_MOBILE_CHECKIN', { airportCode: withoutMobile[0]! })}
        </Notice>
      )}
      {shouldShowSsrPTBBMessage(pnr, asksForPriority, { legCode, segmentCode }) && (
        <Notice kind="good">{t('NATIVE_CKI_APP_PRI_BANNER')}</Notice>
      )}
      {company?.b2BCompanyBrand && (
        <Notice kind="good">
          {t('NATIVE_CKN_B2B2C_PRIORITY_BOARDING_PERSONALIZED_APP_COPY', {
            company: capitalise(company.b2bCompanyName),
          })}
        </Notice>
      )}
      {company?.b2BGenericMessage && (
        <Notice kind="good">{t('NATIVE_CKN_B2B2C_PRIORITY_BOARDING_GENERIC_APP_COPY')}</Notice>
      )}
    </>
  );
};
