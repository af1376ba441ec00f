import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CalendarList } from '#/components/calendar/CalendarList';
import { Text } from '#/components/text';
import { toDate } from '#/config/dates';
import { colors } from '#/config/theme';

import { Section } from './Section';

const noop = () => undefined;

export const Calendar = () => {
  const [selectedDates] = useState(() => ({
    departing: toDate().format('YYYY-MM-DD'),
    returning: toDate().add(1, 'month').format('YYYY-MM-DD'),
  }));
  return (
    <>
      <Text level={2} variant="heading" style={styles.title}>
        CalendarListView
      </Text>
      <View style={styles.calendar}>
        <CalendarList selected={selectedDates} onPress={noop} />
      </View>
    </>
  );
};

const ROWS = [
  ['Test 1', 'Test 2', 'Test 3'],
  ['Description', 'Description', 'Description'],
];

export const Table = () => (
  <Section title="Table">
    {ROWS.map((cells, row) => (
      <View key={cells[0]} style={styles.row}>
        {cells.map((cell, column) => (
          <View key={column} style={[styles.cell, column === 1 && styles.middle]}>
            <Text variant={row === 0 ? 'strong' : undefined} center>
              {cell}
            </Text>
          </View>
        ))}
      </View>
    ))}
  </Section>
);

const styles = StyleSheet.create({
  title: { padding: 16, paddingTop: 24 },
  calendar: { height: 480, overflow: 'hidden', backgroundColor: colors.WHITE },
  row: { flexDirection: 'row' },
  cell: { flex: 1, padding: 12 },
  middle: {
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT,
  },
});
