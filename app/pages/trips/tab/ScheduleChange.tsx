import { Markdown } from '#/components/content/markdown';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import { goToWebview } from '#/config/goToWebview';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getDescriptionToast } from '#/models/trips/scheduleTexts';
import { UrlsManager } from '#/services/website/UrlsManager';

import { Inset } from './Inset';

interface Props {
  pnr: PNRUIModel;
  arrivalCity: string;
  language: string;
}

/** Tells that the airline has changed the schedule of a trip, and leads to where the change is accepted. */
export const ScheduleChange = ({ pnr, arrivalCity, language }: Props) => {
  const t = useTexts();
  const text = getDescriptionToast({ allLegs: pnr.getAllLegs(), tripArrivalCity: arrivalCity });
  if (!text) return null;
  const { pnrCode, lastName } = pnr;
  const page = UrlsManager.getInstance().resolveManageUrlMyTrips(lastName ?? '', pnrCode, language);
  const action = page && {
    label: t('NATIVE_TOAST_TITLE_BUTTON'),
    onPress: () => goToWebview(page),
  };
  return (
    <Inset>
      <Notice kind="warning" title={t('NATIVE_TOAST_TITLE_FOUR')} action={action || undefined}>
        <Markdown>{text}</Markdown>
      </Notice>
    </Inset>
  );
};
