import { PageComponent } from '#/config/PageComponent';
import TranslateManager from '#/config/TranslateManager';
import { Navigation } from '#/platform/navigation';
import type { SavedFlightStatus } from '#/reducers/flightStatus';

import { FlightStatusForm } from '../form/FlightStatusForm';
import { useFollowing } from '../list/useFollowing';
import { SavedFlights } from './SavedFlights';
import { useFreshStatuses } from './useFreshStatuses';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    FLIGHT_STATUS: NoProps;
  }
}

interface ContentProps {
  componentId: string;
  storefront: string;
  language: string;
  savedFlightStatusCollection: readonly SavedFlightStatus[];
}

const Content = ({ componentId, savedFlightStatusCollection, ...market }: ContentProps) => {
  useFreshStatuses(componentId);
  // Outlives the list: the last flight is off it before the airline has agreed.
  const following = useFollowing();
  return savedFlightStatusCollection.length > 0 ? (
    <SavedFlights {...market} flights={savedFlightStatusCollection} following={following} />
  ) : (
    <FlightStatusForm componentId={componentId} isModal={false} />
  );
};

interface Props extends ContentProps {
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
    // The tab was made before this code had loaded, and does not know the title yet.
    Navigation.refreshOptions(this.props.componentId);
  }

  override render() {
    const { componentId, language, storefront, savedFlightStatusCollection } = this.props;
    return <Content {...{ componentId, language, storefront, savedFlightStatusCollection }} />;
  }
}
