import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';

/** Warns of the new times of a leg, if the airline has changed them. */
export const ScheduleChanged = ({ leg }: { leg: BookedLegUIModel }) => {
  const t = useTexts();
  const isChanged = leg.hasSegmentWithWK() || leg.hasSegmentWithScheduleChanged();
  if (!isChanged || leg.hasCancelledSegment()) return null;
  return (
    <Notice kind="warning" title={t('NATIVE_SCHEDULE_CHANGE_DISCLAIMER_TITLE')}>
      {t('NATIVE_SCHEDULE_CHANGE_DISCLAIMER_BODY')}
    </Notice>
  );
};
