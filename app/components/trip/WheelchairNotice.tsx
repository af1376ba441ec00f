import { Notice } from '#/components/page/Notice';
import { LiveRegion, useTranslations } from '#/components/text';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { needsWheelchair } from '#/models/trips/restrictedServices';

/** Says how early travelers who have requested a wheelchair must be at the counter. */
export const WheelchairNotice = ({ travelers }: { travelers: Iterable<BookedTraveler> }) => {
  const t = useTranslations();
  if (![...travelers].some(needsWheelchair)) return null;
  const message = t('NATIVE_CKN_APP_SSWHEELCHAIR_IMPORTANTININFO');
  return (
    <LiveRegion role="status" message={message}>
      <Notice image="WHEEL_CHAIR" title={t('NATIVE_MIGRATION_DOCS_HEADER_HEADING')}>
        {message}
      </Notice>
    </LiveRegion>
  );
};
