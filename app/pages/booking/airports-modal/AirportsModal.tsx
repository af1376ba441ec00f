import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import { PageComponent } from '#/components/page/PageComponent';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { closeNavigationButton } from '#/config/tabs';
import TranslateManager from '#/config/TranslateManager';
import type { AirportUIModel } from '#/models/trips/AirportsMapUIModel';
import type { FlightSearch } from '#/reducers/bookingState';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getNearbyAirports } from '#/store/content/airportSelectors';

import { AirportPicker } from './AirportPicker';
import { AirportSkeletons, HeaderBackground, NearbyAirportsSkeleton } from './AirportListParts';
import { loadNearbyAirports } from './loadNearbyAirports';
import { RecentSearches } from './RecentSearches';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    AIRPORTS_MODAL: {
      type?: 'origin' | 'destination';
      origin?: string;
      /** "book", "home" or "flightStatus". */
      originPageName?: string;
      /** Receives an airport, or a whole recent search. Only the latter has a `flightType`. */
      onItemSelected?: (choice: AirportSelection) => void;
    };
  }
}

const NO_AIRPORTS: readonly AirportUIModel[] = [];

type AirportSelection = Pick<AirportUIModel, 'code' | 'city' | 'country'> | FlightSearch;

interface Props extends PropsOf<'AIRPORTS_MODAL'> {
  dispatch: AppDispatch;
}

const NearbyAirportsPlaceholder = () => {
  const isWaiting = useSelector(
    (state: RootState) =>
      state.airport.loadingNearbyAirports && getNearbyAirports(state).length === 0,
  );
  return isWaiting && <NearbyAirportsSkeleton />;
};

const Content = (props: Props) => {
  const { componentId, dispatch, type = 'origin', origin = '', originPageName } = props;
  const isOrigin = type === 'origin';
  const airportsMapModel = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const isLoading = useSelector(
    ({ airport }: RootState) => airport.loading && !airport.hasLoadedOnce,
  );
  const nearby = useSelector(getNearbyAirports);
  const recentSearches = useSelector(({ booking }: RootState) => booking.recentSearches);
  // Without a position there is no placeholder, because the list would move when it disappears.
  const [isLocated, setIsLocated] = useState(false);

  useEffect(() => {
    void dispatch(retrieveISEvents({ action: InteractionStudioEventNames.PAGINA_BUSQUEDA }));
  }, [dispatch]);
  useEffect(() => {
    const abortController = new AbortController();
    const onLocated = () => setIsLocated(true);
    if (isOrigin) void dispatch(loadNearbyAirports(abortController.signal, onLocated));
    return () => abortController.abort();
  }, [dispatch, isOrigin]);

  const selectAndClose = (choice: AirportSelection): Promise<void> => {
    props.onItemSelected?.(choice);
    return NavigationService.dismissModal(componentId);
  };

  const nearbyAirports = isOrigin ? nearby : NO_AIRPORTS;
  if (isLoading) return <AirportSkeletons count={8} />;
  return (
    <AirportPicker
      airportsMapModel={airportsMapModel}
      nearbyAirports={nearbyAirports}
      onSelect={({ code, city, country }) => selectAndClose({ code, city, country })}
      origin={isOrigin ? '' : origin}
      suggestions={
        <>
          <HeaderBackground />
          {originPageName === 'book' && (
            <RecentSearches onSelect={selectAndClose} searches={recentSearches} />
          )}
          {isLocated && <NearbyAirportsPlaceholder />}
        </>
      }
    />
  );
};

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

  pageName = this.props.originPageName
    ? `${this.props.originPageName}-airportsModal-${this.props.type ?? 'origin'}`
    : 'airportsModal';

  Content = Content;
}
