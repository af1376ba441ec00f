import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ImageRound } from '#/components/form/ImageRound';
import { Text } from '#/components/text';
import { metrics } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { describeLeavingDay } from '#/models/trips/flightTimes';
import { getAirportImageUrl } from '#/services/content/pictureAddresses';
import type { RootState } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';

interface Props {
  leg: BookedLegUIModel;
  /** The address of a picture of the destination. */
  image?: string;
}

const SIZE = metrics.scale(72);

/** Which flight it is: where to, when, and its number. */
export const FlightSummary = ({ leg, image }: Props) => {
  const language = useSelector(getLanguage);
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const known = useSelector(({ destinations }: RootState) =>
    getAirportImageUrl(destinations.destinationInfo, leg.arrivalAirportCode),
  );
  const picture = image || known;
  const day = describeLeavingDay(leg, language);
  const flight = leg.segments[0]?.getOperatingFlightNumber();
  return (
    <View style={styles.summary}>
      {picture !== '' && <ImageRound image={picture} width={SIZE} height={SIZE} />}
      <View style={styles.words}>
        <Text tone="quiet">{`${airports.getAirportCityByCode(leg.departureAirportCode)} →`}</Text>
        <Text variant="display" level={1}>
          {airports.getAirportCityByCode(leg.arrivalAirportCode)}
        </Text>
        <Text tone="quiet">{[day, flight].filter(Boolean).join(' · ')}</Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  words: { flex: 1 },
});
