import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';

/** Tells that the pass over the border bridge comes with the fare. */
export const IncludedZIVPassBanner = ({ isRoundTrip = false }: { isRoundTrip?: boolean }) => {
  const t = useTexts();
  const title = isRoundTrip ? 'TITLE_ROUND_TRIP' : 'TITLE';
  const body = isRoundTrip ? 'BODY_ROUND_TRIP' : 'BODY';
  return (
    <Notice
      kind="good"
      title={`${t('NATIVE_BOOKING_ZIV_INCLUDED_PASS_ANCILLARY_INCLUDED')}: ${t(`NATIVE_BOOKING_ZIV_INCLUDED_PASS_ANCILLARY_${title}`)}`}
    >
      {t(`NATIVE_BOOKING_ZIV_INCLUDED_PASS_ANCILLARY_${body}`)}
    </Notice>
  );
};
