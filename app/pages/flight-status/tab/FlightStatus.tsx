import { useSelector } from 'react-redux';

import { PageComponent } from '#/components/page/PageComponent';
import { createTopBar } from '#/config/createTopBar';
import type { RootState } from '#/store/asyncActions';

import { FlightStatusForm } from '../shared/form/FlightStatusForm';
import { useFlightSubscriptions } from '../shared/list/useFlightSubscriptions';
import { SavedFlights } from './SavedFlights';
import { useSubscribedFlightPolling } from './useSubscribedFlightPolling';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    FLIGHT_STATUS: NoProps;
  }
}

interface Props {
  componentId: string;
  storefront: string;
  language: string;
}

const Content = ({ componentId, language, storefront }: Props) => {
  const flights = useSelector(
    ({ flightStatus }: RootState) => flightStatus.savedFlightStatusCollection,
  );
  useSubscribedFlightPolling();
  // Kept here, because the last flight is removed from the list before the server has confirmed it.
  const subscriptions = useFlightSubscriptions();

  return flights.length > 0 ? (
    <SavedFlights {...{ flights, subscriptions, language, storefront }} />
  ) : (
    <FlightStatusForm componentId={componentId} isModal={false} />
  );
};

export default class FlightStatus extends PageComponent<Props> {
  static navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_FLIGHT_STATUS' });

  pageName = 'flightStatus';
  Content = Content;
}
