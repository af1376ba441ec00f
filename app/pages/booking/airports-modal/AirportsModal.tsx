import { NavigationService } from '#/config/NavigationService';
import { PageComponent } from '#/config/PageComponent';
import type { PropsOf } from '#/config/ScreenProps';
import { closeNavigationButton } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';
import type { AirportUIModel } from '#/models/trips/AirportsMapUIModel';
import type { AirportState } from '#/reducers/airport';
import type { FlightSearch } from '#/reducers/booking';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalisationActions';
import type { AppDispatch } from '#/store/asyncActions';

import { AirportPicker } from './AirportPicker';
import { AirportShapes, Band, NearbyShapes } from './listParts';
import { lookForNearbyAirports } from './lookForNearbyAirports';
import { RecentSearches } from './RecentSearches';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    AIRPORTS_MODAL: {
      /** Which end of the trip is being chosen. */
      type?: 'origin' | 'destination';
      /** Code of the origin, while the destination is being chosen. */
      origin?: string;
      /** "book", "home" or "flightStatus". */
      originPageName?: string;
      /** Gets an airport, or a whole earlier search, which has a `flightType`. */
      onItemSelected?: (choice: Choice) => void;
    };
  }
}

const NONE: readonly AirportUIModel[] = [];

type Choice = Pick<AirportUIModel, 'code' | 'city' | 'country'> | FlightSearch;

interface Props extends PropsOf<'AIRPORTS_MODAL'> {
  dispatch: AppDispatch;
  airport: AirportState;
  nearbyAirports: readonly AirportUIModel[];
  recentSearches: readonly FlightSearch[];
  trackEventScreenViews: (view: { screenName: string; time: string }) => unknown;
}

/** The screen AIRPORTS_MODAL: chooses where a trip begins or ends. */
export default class AirportsModal extends PageComponent<Props> {
  static options = ({ type = 'origin' }: Pick<Props, 'type'>) => ({
    topBar: {
      title: {
        text: TranslateManager.get(
          type === 'origin'
            ? 'NATIVE_PAGETITLE_AIRPORT_MODAL_ORIGIN'
            : 'NATIVE_PAGETITLE_AIRPORT_MODAL_DESTINATION',
        ),
      },
      rightButtons: [closeNavigationButton],
    },
  });

  override pageName = this.props.originPageName
    ? `${this.props.originPageName}-airportsModal-${this.props.type ?? 'origin'}`
    : 'airportsModal';

  private readonly closing = new AbortController();

  override componentDidMount(): void {
    super.componentDidMount();
    const { dispatch, type = 'origin' } = this.props;
    void dispatch(retrieveISEvents({ action: InteractionStudioEventNames.PAGINA_BUSQUEDA }));
    if (type === 'origin') void dispatch(lookForNearbyAirports(this.closing.signal));
  }

  override componentWillUnmount(): void {
    this.closing.abort();
  }

  private readonly choose = (choice: Choice): Promise<void> => {
    this.props.onItemSelected?.(choice);
    return NavigationService.dismissModal(this.props.componentId);
  };

  private readonly chooseAirport = ({ code, city, country }: AirportUIModel): Promise<void> =>
    this.choose({ code, city, country });

  override render() {
    const { type = 'origin', origin = '', originPageName, airport } = this.props;
    const isOrigin = type === 'origin';
    const nearbyAirports = isOrigin ? this.props.nearbyAirports : NONE;
    const { airportsMapModel, hasLoadedOnce, loading, loadingNearbyAirports } = airport;
    if (loading && !hasLoadedOnce) return <AirportShapes count={8} />;
    return (
      <AirportPicker
        airportsMapModel={airportsMapModel}
        nearbyAirports={nearbyAirports}
        onChoose={this.chooseAirport}
        origin={isOrigin ? '' : origin}
        suggestions={
          <>
            <Band />
            {originPageName === 'book' && (
              <RecentSearches onChoose={this.choose} searches={this.props.recentSearches} />
            )}
            {isOrigin && loadingNearbyAirports && nearbyAirports.length === 0 && <NearbyShapes />}
          </>
        }
      />
    );
  }
}
