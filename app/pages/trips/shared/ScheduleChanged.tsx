import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { hasNewTimes } from '#/models/trips/scheduleTexts';

/** Warns of the new times of a leg, if the airline has changed them. */
export const ScheduleChanged = ({ leg }: { leg: BookedLegUIModel }) => {
  const t = useTexts();
  if (!hasNewTimes(leg) || leg.isCancelled) return null;
  return (
    <Notice kind="warning" title={t('NATIVE_SCHEDULE_CHANGE_DISCLAIMER_TITLE')}>
      {t('NATIVE_SCHEDULE_CHANGE_DISCLAIMER_BODY')}
    </Notice>
  );
};
