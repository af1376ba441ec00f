import { shallowEqual, useSelector } from 'react-redux';

import { LoadingIndicator } from '#/components/page/LoadingIndicator';
import { keepReading } from '#/components/trip/fresh-status';
import { screenBar } from '#/config/screenBar';
import { Navigation, useWhileSeen } from '#/platform/navigation';
import { retrieveFlightStatus } from '#/store/api/flightActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';

import { FlightStatusResults } from '../shared/list/FlightStatusResults';
import { useFollowing } from '../shared/list/useFollowing';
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

/** The screen FLIGHT_STATUS_RESULTS: what the last search has found. */
const Results = ({ componentId, dispatch, ...market }: Props) => {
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
  useWhileSeen(() => keepReading(() => void dispatch(refreshResults())));
  const following = useFollowing();
  const { segmentCollection: flights } = flightStatusCollection;

  const searchAgain = () => {
    if (!lastSearch) return;
    const { storefront, date, search } = lastSearch;
    void dispatch(retrieveFlightStatus(storefront, date, search));
  };

  if (loading) return <LoadingIndicator />;
  if (searchFailure || flights.length === 0) {
    return (
      <NothingFound
        failure={searchFailure}
        onChangeSearch={() => Navigation.leave(componentId)}
        onTryAgain={searchAgain}
      />
    );
  }
  return (
    <FlightStatusResults
      {...market}
      flights={flights}
      following={following}
      header={<ResultsHeader flightDate={flightDate} flights={flights} />}
    />
  );
};

Results.navigatorOptions = screenBar({
  title: 'NATIVE_PAGETITLE_FLIGHT_STATUS_RESULTS',
  hasCross: true,
});

export default Results;
