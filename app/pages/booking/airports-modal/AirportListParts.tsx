import { View } from 'react-native';

import { SectionListHeader } from '#/components/layout/SectionListHeader';
import { Skeleton } from '#/components/page/Skeleton';
import { LiveRegion, Text, useTranslations } from '#/components/text';

import { airportsList } from './AirportsModal.styles';

export const HeaderBackground = () => <View style={airportsList.band} />;

interface NoAirportProps {
  /** Set if the searched city has an airport, but flights within its country are not sold. */
  unreachableCity?: string;
}

export const NoAirport = ({ unreachableCity: city }: NoAirportProps) => {
  const t = useTranslations();
  const message = city
    ? t('NATIVE_AIRPORTS_MODAL_CLOSED_COUNTRY', { city })
    : t('NATIVE_AIRPORTS_MODAL_NO_RESULTS');
  return (
    <>
      <SectionListHeader title={t('NATIVE_AIRPORTS_MODAL_SEARCH')} />
      <LiveRegion role="alert" message={message}>
        <Text variant="lead" style={airportsList.nothing}>
          {message}
        </Text>
      </LiveRegion>
    </>
  );
};

export const AirportSkeletons = ({ count }: { count: number }) => {
  const t = useTranslations();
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

export const NearbyAirportsSkeleton = () => {
  const t = useTranslations();
  return (
    <>
      <SectionListHeader icon="LOCATION" iconSize={14} title={t('INIT_APP_NEARBY_AIRPORTS')} />
      <AirportSkeletons count={3} />
    </>
  );
};
