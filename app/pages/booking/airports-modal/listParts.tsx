import { Text, View } from 'react-native';

import { SectionListHeader } from '#/components/layout/section-list-header';
import { Skeleton } from '#/components/page/skeleton';
import TranslateManager from '#/config/TranslateManager';

import { airportsList } from './AirportsModal.styles';

/** The top bar's colour goes on under the search field, also when the list is pulled down. */
export const Band = () => <View style={airportsList.band} />;

/** What the list says when no airport matches. */
export const NoAirport = () => (
  <>
    <SectionListHeader title={TranslateManager.get('NATIVE_AIRPORTS_MODAL_SEARCH')} />
    <Text aria-live="polite" style={airportsList.nothing}>
      {TranslateManager.get('NATIVE_AIRPORTS_MODAL_NO_RESULTS')}
    </Text>
  </>
);

/** Rows of airports that are still coming. */
export const AirportShapes = ({ count }: { count: number }) => (
  <View
    accessibilityLabel={TranslateManager.get('NATIVE_A11Y_LOADING')}
    accessible
    role="progressbar"
  >
    {Array.from({ length: count }, (_, index) => (
      <View key={index} style={airportsList.shape}>
        <Skeleton height={20} width="45%" />
        <Skeleton height={12} width="25%" />
      </View>
    ))}
  </View>
);

/** Airports near the device are being looked for. */
export const NearbyShapes = () => (
  <>
    <SectionListHeader
      icon="LOCATION"
      iconSize={14}
      title={TranslateManager.get('INIT_APP_NEARBY_AIRPORTS')}
    />
    <AirportShapes count={3} />
  </>
);
