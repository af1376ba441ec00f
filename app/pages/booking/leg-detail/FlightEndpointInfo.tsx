import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Text } from '#/components/text';
import { TerminalTag } from '#/components/trip/TerminalTag';
import { MEXICO_CITY } from '#/models/trips/BookedLegUIModel';
import type { RootState } from '#/store/asyncActions';

interface Props {
  code?: string | null;
  time: string;
  terminal?: string | null;
  day?: string;
}

export const FlightEndpointInfo = ({ code, time, day, terminal }: Props) => {
  const city = useSelector(({ airport }: RootState) =>
    airport.airportsMapModel.getAirportCityByCode(code ?? ''),
  );
  return (
    <View style={styles.container}>
      {day ? (
        <Text variant="caption" tone="secondary">
          {day}
        </Text>
      ) : null}
      <Text variant="time">{time}</Text>
      <Text variant="strong">{code}</Text>
      <Text>{city}</Text>
      {code === MEXICO_CITY && <TerminalTag terminal={terminal} showFullText />}
    </View>
  );
};

const styles = StyleSheet.create({ container: { alignItems: 'flex-start', gap: 1 } });
