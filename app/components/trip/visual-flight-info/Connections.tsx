import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';

import { TerminalTag } from '../TerminalTag';

const hasBulletBefore = (index: number): boolean => index > 0 && index !== 2;

export const Connections = ({ leg }: { leg: BookedLegUIModel }) => {
  const changedTerminals = leg.getTerminalChangeAndLayoverTime()?.terminalChange.join(' - ');
  return (
    <View style={styles.block}>
      {leg.getConnectionsCities().map(({ city, terminal }, index) => (
        <View key={`${index}${city}`} style={styles.container}>
          <Text variant="caption" tone="secondary">
            {hasBulletBefore(index) && ' • '}
            {city}
          </Text>
          {terminal && <TerminalTag terminal={changedTerminals ?? terminal} />}
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { flexGrow: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  container: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
