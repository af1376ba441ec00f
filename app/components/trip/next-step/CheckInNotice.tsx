import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import checkInHours from '#/static/seeds/checkInHours.json';

import { StatusBanner } from './StatusBanner';
import { useNextStep } from './useNextStep';

export const CheckInNotice = ({ pnr, leg }: { pnr: PNRUIModel; leg: BookedLegUIModel }) => {
  const t = useTranslations();
  const step = useNextStep(pnr, leg);
  switch (step.kind) {
    case 'tooEarly':
      return (
        <Notice>{t('NATIVE_PASSENGER_DETAILS_TOO_EARLY', { hours: checkInHours.standBy })}</Notice>
      );
    case 'held':
      return <StatusBanner />;
    case 'closed':
      return <Notice kind="warning">{t('NATIVE_NO_BOARDING_PASS_CLOSED_MESSAGE')}</Notice>;
    case 'passes':
      return (
        step.late.length > 0 && (
          <Notice
            kind="warning"
            title={t('NATIVE_CHECKIN_CONFIRMATION_WAITING', { names: step.late.join(', ') })}
          >
            {t('NATIVE_NO_BOARDING_PASS_CLOSED_MESSAGE')}
          </Notice>
        )
      );
    default:
      return null;
  }
};
