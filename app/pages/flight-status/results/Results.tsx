import type { ComponentProps } from 'react';

import { PageComponent } from '#/config/PageComponent';
import { closeNavigationButton } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';
import { Navigation } from '#/platform/navigation';
import type { FlightStatusState } from '#/reducers/flightStatus';
import { retrieveFlightStatus } from '#/store/api/flightActions';
import type { AppDispatch } from '#/store/asyncActions';

import { FlightStatusResults } from '../list/FlightStatusResults';
import { useFollowing } from '../list/useFollowing';
import { NothingFound } from './NothingFound';
import { ResultsHeader } from './ResultsHeader';
import { Searching } from './Searching';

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
  flightStatus: FlightStatusState;
  trackEventScreenViews: (view: { screenName: string; time: string }) => unknown;
}

const FoundFlights = (props: Omit<ComponentProps<typeof FlightStatusResults>, 'following'>) => (
  <FlightStatusResults {...props} following={useFollowing()} />
);

/** The screen FLIGHT_STATUS_RESULTS: what the last search has found. */
export default class Results extends PageComponent<Props> {
  static get navigatorOptions() {
    return { title: TranslateManager.get('NATIVE_PAGETITLE_FLIGHT_STATUS_RESULTS') };
  }

  static navigatorButtons = { rightButtons: [closeNavigationButton] };

  override pageName = 'flightStatusResults';

  private readonly searchAgain = (): void => {
    const { dispatch, flightStatus } = this.props;
    if (!flightStatus.lastSearch) return;
    const { storefront, date, search } = flightStatus.lastSearch;
    void dispatch(retrieveFlightStatus(storefront, date, search));
  };

  private readonly changeSearch = (): Promise<void> => Navigation.leave(this.props.componentId);

  override render() {
    const { flightStatus, language, storefront } = this.props;
    const { loading, searchFailure, flightStatusCollection, flightDate } = flightStatus;
    const flights = flightStatusCollection.segmentCollection;
    if (loading) return <Searching />;
    if (searchFailure || flights.length === 0) {
      return (
        <NothingFound
          failure={searchFailure}
          onChangeSearch={this.changeSearch}
          onTryAgain={this.searchAgain}
        />
      );
    }
    return (
      <FoundFlights
        flights={flights}
        header={<ResultsHeader flightDate={flightDate} flights={flights} />}
        language={language}
        storefront={storefront}
      />
    );
  }
}
