import { View } from 'react-native';

import { SectionListHeader } from '#/components/layout/SectionListHeader';
import { Skeleton } from '#/components/page/Skeleton';
import { Announced, Text, useTexts } from '#/components/text';

import { airportsList } from './AirportsModal.styles';

/** The top bar's colour goes on under the search field, also when the list is pulled down. */
export const Band = () => <View style={airportsList.band} />;

interface NoAirportProps {
  /** It exists, but no flights lead there within its country. */
  closedCity?: string;
}

/** What the list says when no airport matches. */
export const NoAirport = ({ closedCity: city }: NoAirportProps) => {
  const t = useTexts();
  const words = city
    ? t('NATIVE_AIRPORTS_MODAL_CLOSED_COUNTRY', { city })
    : t('NATIVE_AIRPORTS_MODAL_NO_RESULTS');
  return (
    <>
      <SectionListHeader title={t('NATIVE_AIRPORTS_MODAL_SEARCH')} />
      <Announced role="alert" words={words}>
        <Text variant="lead" style={airportsList.nothing}>
          {words}
        </Text>
      </Announced>
    </>
  );
};

/** Rows of airports that are still coming. */
export const AirportShapes = ({ count }: { count: number }) => {
  const t = useTexts();
  return (
    <View accessibilityLabel={t('NATIVE_A11Y_LOADING')} accessible role="progressbar">
      {Array.from({ length: count }, (_, index) => (
        <View key={index} style={airportsList.shape}>
          <Skeleton height={20} width="45%" />
          <Skeleton height={12} width="25%" />
        </View>
      ))}
    </View>
  );
};

/** Airports near the device are being looked for. */
export const NearbyShapes = () => {
  const t = useTexts();
  return (
    <>
      <SectionListHeader icon="LOCATION" iconSize={14} title={t('INIT_APP_NEARBY_AIRPORTS')} />
      <AirportShapes count={3} />
    </>
  );
};
