import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

/** The boarding group of companies' travellers. */
const COMPANY_ZONE = '2';

const capitalise = (name = ''): string =>
  name.charAt(0).toUpperCase() + name.slice(1).toLowerCase();

interface Props {
  pass: BoardingPassUIModel;
  pnr?: PNRUIModel | null;
}

/** What a company has arranged for its travellers at the gate. */
export const PassNotices = ({ pass, pnr }: Props) => {
  const t = useTexts();
  const company = pass.zone === COMPANY_ZONE && pnr?.clid?.b2BMessage ? pnr.clid : undefined;
  return (
    <>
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
