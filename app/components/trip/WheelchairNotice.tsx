import { Notice } from '#/components/page/Notice';
import { Announced, useTexts } from '#/components/text';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { asksForWheelchair } from '#/models/trips/restrictedServices';

/** When to come to the counter, for whoever has asked for a wheelchair: earlier than the others. */
export const WheelchairNotice = ({ travelers }: { travelers: Iterable<BookedTraveler> }) => {
  const t = useTexts();
  if (![...travelers].some(asksForWheelchair)) return null;
  const words = t('NATIVE_CKN_APP_SSWHEELCHAIR_IMPORTANTININFO');
  return (
    <Announced role="status" words={words}>
      <Notice picture="WHEEL_CHAIR" title={t('NATIVE_MIGRATION_DOCS_HEADER_HEADING')}>
        {words}
      </Notice>
    </Announced>
  );
};
