import { createContext, memo, use, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { toDate } from '#/config/dates';
import { getGridNavigationProps } from '#/platform/keyboard';
import { ListCell } from '#/platform/list-cell';
import { createObservers } from '#/platform/observers';
import { colors } from '#/config/theme';

import { type CalendarRow, getCalendarRows, getWeekdays } from './calendarRows';
import type { SelectedDays } from './selectDay';
import { WEEK_HEIGHT, WEEK_PADDING } from './DayMarks';
import { Week } from './Week';

const MONTH_HEIGHT = 56;
const getRowHeight = ({ kind }: CalendarRow) => (kind === 'month' ? MONTH_HEIGHT : WEEK_HEIGHT);

/** Lets the list jump to a month that has not been drawn. */
const getRowLayouts = (rows: readonly CalendarRow[]) => {
  let offset = 0;
  return rows.map((row, index) => {
    const place = { index, length: getRowHeight(row), offset };
    offset += place.length;
    return place;
  });
};

const NO_DAYS: SelectedDays = { departing: null, returning: null };

/** What of the trip falls into a week; all other weeks stay as they were drawn. */
const getTripInWeek = (days: readonly (string | null)[], chosen: SelectedDays): SelectedDays => {
  const { departing, returning } = chosen;
  const [first, last] = [days.find(Boolean) ?? '', days.findLast(Boolean) ?? ''];
  const isInWeek = departing && departing <= last && (returning ?? departing) >= first;
  return isInWeek ? chosen : NO_DAYS;
};

const createSelectionStore = (first: SelectedDays) => {
  const { subscribe, notify } = createObservers();
  let chosen = first;
  return {
    subscribe,
    get: () => chosen,
    set: (next: SelectedDays) => {
      chosen = next;
      notify();
    },
  };
};

/** Reaches the weeks past the list, which stays as it is when another day is chosen, as do all other weeks. */
const SelectionContext = createContext(createSelectionStore(NO_DAYS));

interface MonthListProps {
  onPress: (day: string) => void;
}

const ConnectedWeek = ({
  days,
  ...props
}: MonthListProps & { days: readonly (string | null)[]; today: string }) => {
  const choice = use(SelectionContext);
  const read = () => getTripInWeek(days, choice.get());
  const { departing, returning } = useSyncExternalStore(choice.subscribe, read, read);
  return <Week {...{ departing, returning, days }} {...props} />;
};

const MonthList = memo(({ opensAt, onPress }: MonthListProps & { opensAt: string | null }) => {
  const [rows] = useState(getCalendarRows);
  const [places] = useState(() => getRowLayouts(rows));
  const today = toDate().format('YYYY-MM-DD');
  const [firstRow] = useState(() =>
    Math.max(
      0,
      rows.findIndex((row) =>
        opensAt || row.kind === 'month'
          ? row.key === opensAt?.slice(0, 7)
          : row.days.includes(today),
      ),
    ),
  );
  return (
    <>
      <View aria-hidden style={styles.weekdays}>
        {getWeekdays().map((name) => (
          <Text key={name} center style={styles.weekday} tone="quiet" variant="caption">
            {name}
          </Text>
        ))}
      </View>
      <View {...getGridNavigationProps(7)} style={styles.list}>
        <FlatList
          CellRendererComponent={ListCell}
          data={rows}
          getItemLayout={(_rows, index) => places[index]!}
          initialNumToRender={10}
          initialScrollIndex={firstRow}
          renderItem={({ item }) =>
            item.kind === 'month' ? (
              <View style={styles.month}>
                <Text level={2} style={styles.name} variant="title">
                  {item.name}
                </Text>
              </View>
            ) : (
              <ConnectedWeek days={item.days} onPress={onPress} today={today} />
            )
          }
          style={styles.list}
          windowSize={7}
        />
      </View>
    </>
  );
});

interface Props extends MonthListProps {
  chosen: SelectedDays;
}

/** A year of days. It opens at the month of the departure, and without one at this month. */
export const CalendarList = ({ chosen, onPress }: Props) => {
  const [opensAt] = useState(chosen.departing);
  const [choice] = useState(() => createSelectionStore(chosen));
  useLayoutEffect(() => choice.set(chosen), [choice, chosen]);
  return (
    <SelectionContext value={choice}>
      <MonthList onPress={onPress} opensAt={opensAt} />
    </SelectionContext>
  );
};

const styles = StyleSheet.create({
  weekdays: {
    flexDirection: 'row',
    paddingHorizontal: WEEK_PADDING,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
  },
  weekday: { flex: 1 },
  list: { flex: 1 },
  month: {
    justifyContent: 'flex-end',
    height: MONTH_HEIGHT,
    marginHorizontal: WEEK_PADDING,
    padding: 14,
    paddingBottom: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.GREY_LIGHT_EXTRA,
  },
  name: { textTransform: 'capitalize' },
});
