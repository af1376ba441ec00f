/*
 * Shows the outcome of the last flight search: a loading indicator, a message when nothing can be
 * listed, or the flights under a header. While the screen is visible, polling dispatches
 * refreshResults, which updates the store, and the page renders again from there. The search
 * itself is started elsewhere; this page repeats it from lastSearch.
 */
import { shallowEqual, useSelector } from 'react-redux';

import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { startPolling } from '#/components/trip/status-polling';
import { createTopBar } from '#/config/createTopBar';
import { Navigation, useVisibleEffect } from '#/platform/navigation';
import { retrieveFlightStatus } from '#/store/api/flightActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';

import { FlightStatusResults } from '../shared/list/FlightStatusResults';
import { useFlightSubscriptions } from '../shared/list/useFlightSubscriptions';
import { NothingFound } from './NothingFound';
import { refreshResults } from './refreshResults';
import { ResultsHeader } from './ResultsHeader';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    FLIGHT_STATUS_RESULTS: NoProps;
  }
}

interface Props {
  componentId: string;
  dispatch: AppDispatch;
  storefront: string;
  language: string;
}

/**
 * The remaining props, storefront and language, travel together as market to the list.
 */
const Results = ({ componentId, dispatch, ...market }: Props) => {
  // The selector builds a new object on each call, so without shallowEqual the page would render
  // after every store change.
  const { loading, searchFailure, flightStatusCollection, flightDate, lastSearch } = useSelector(
    ({ flightStatus: slice }: RootState) => ({
      loading: slice.loading,
      searchFailure: slice.searchFailure,
      flightStatusCollection: slice.flightStatusCollection,
      flightDate: slice.flightDate,
      lastSearch: slice.lastSearch,
    }),
    shallowEqual,
  );
  // The result of startPolling is returned to the hook, so keep the arrow without braces.
  useVisibleEffect(() => startPolling(() => void dispatch(refreshResults())));
  const subscriptions = useFlightSubscriptions();
  const { segmentCollection: flights } = flightStatusCollection;

  // Unlike refreshResults, which does nothing after a failed search, this runs the full search
  // again. Without a lastSearch there is nothing to repeat.
  const searchAgain = () => {
    if (!lastSearch) return;
    const { storefront, date, search } = lastSearch;
    void dispatch(retrieveFlightStatus(storefront, date, search));
  };

  if (loading) return <LoadingIndicator />;
  // This guard also protects ResultsHeader, which reads the first flight and needs a list that is
  // not empty.
  if (searchFailure || flights.length === 0) {
    return (
      <NothingFound
        failure={searchFailure}
        onChangeSearch={() => Navigation.closeScreen(componentId)}
        onTryAgain={searchAgain}
      />
    );
  }
  return (
    <FlightStatusResults
      {...market}
      flights={flights}
      subscriptions={subscriptions}
      header={<ResultsHeader flightDate={flightDate} flights={flights} />}
    />
  );
};

Results.navigatorOptions = createTopBar({
  title: 'NATIVE_PAGETITLE_FLIGHT_STATUS_RESULTS',
  showClose: true,
});

export default Results;
