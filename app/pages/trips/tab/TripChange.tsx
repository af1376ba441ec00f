import { useDispatch } from 'react-redux';

import { Markdown } from '#/components/content/markdown';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import { CancelledFlight } from '#/components/trip/CancelledFlight';
import { openTripPage } from '#/flows/actions/openTripPage';
import { getLegFlightStatus } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getDescriptionToast } from '#/models/trips/scheduleTexts';
import { UrlsManager } from '#/services/website/UrlsManager';
import type { AppDispatch } from '#/store/asyncActions';

import { Inset } from './Inset';

interface Props {
  pnr: PNRUIModel;
  arrivalCity: string;
  language: string;
}

/** Leads to where a new schedule is accepted. */
const ScheduleChange = ({ pnr, arrivalCity, language }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const text = getDescriptionToast({ allLegs: pnr.getAllLegs(), tripArrivalCity: arrivalCity });
  if (!text) return null;
  const { pnrCode, lastName } = pnr;
  const title = t('NATIVE_TOAST_TITLE_FOUR');
  const uri = UrlsManager.getInstance().resolveManageUrlMyTrips(lastName ?? '', pnrCode, language);
  const action = uri && {
    label: t('NATIVE_TOAST_TITLE_BUTTON'),
    onPress: () => dispatch(openTripPage({ pnrCode, uri, title })),
  };
  return (
    <Inset>
      <Notice kind="warning" title={title} action={action || undefined}>
        <Markdown>{text}</Markdown>
      </Notice>
    </Inset>
  );
};

/** What the airline has changed about a trip: a flight that it does not fly, or a new schedule. */
export const TripChange = (trip: Props) => {
  const isCancelled = trip.pnr.getAllLegs().some((leg) => getLegFlightStatus(leg) === 'CANCELLED');
  return isCancelled ? (
    <Inset>
      <CancelledFlight pnr={trip.pnr} />
    </Inset>
  ) : (
    <ScheduleChange {...trip} />
  );
};
