import { PageComponent } from '#/config/PageComponent';
import TranslateManager from '#/config/TranslateManager';
import { Navigation } from '#/platform/navigation';
import type { SavedFlightStatus } from '#/reducers/flightStatus';
import type { AppDispatch } from '#/store/asyncActions';

import { FlightStatusForm } from '../form/FlightStatusForm';
import { updateTripCentralAndFlightStatus } from '../updateTripCentralAndFlightStatus';
import { SavedFlights } from './SavedFlights';

interface Props {
  componentId: string;
  dispatch: AppDispatch;
  storefront: string;
  language: string;
  savedFlightStatusCollection: readonly SavedFlightStatus[];
  trackEventScreenViews: (view: { screenName: string; time: string }) => unknown;
}

/** The screen FLIGHT_STATUS, a tab: the followed flights, or a search where there are none. */
export default class FlightStatus extends PageComponent<Props> {
  static get navigatorOptions() {
    return { title: TranslateManager.get('NATIVE_PAGETITLE_FLIGHT_STATUS') };
  }

  override pageName = 'flightStatus';

  override componentDidMount(): void {
    super.componentDidMount();
    Navigation.events().bindComponent(this);
    // The tab was made before this code had loaded, and does not know the title yet.
    Navigation.refreshOptions(this.props.componentId);
  }

  componentDidAppear(): void {
    void this.props.dispatch(updateTripCentralAndFlightStatus());
  }

  override render() {
    const { componentId, language, storefront, savedFlightStatusCollection } = this.props;
    return savedFlightStatusCollection.length > 0 ? (
      <SavedFlights
        flights={savedFlightStatusCollection}
        language={language}
        storefront={storefront}
      />
    ) : (
      <FlightStatusForm componentId={componentId} isModal={false} />
    );
  }
}
