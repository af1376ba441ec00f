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

/**
 * Returns the layouts for `getItemLayout`, with which the list can open at a month that is not
 * rendered yet.
 */
const getRowLayouts = (rows: readonly CalendarRow[]) => {
  let offset = 0;
  return rows.map((row, index) => {
    const layout = { index, length: getRowHeight(row), offset };
    offset += layout.length;
    return layout;
  });
};

const NO_DAYS: SelectedDays = { departing: null, returning: null };

/**
 * Returns the selected days if the trip touches this week. Returns `NO_DAYS` otherwise, so that the
 * week does not render again.
 */
const getTripInWeek = (days: readonly (string | null)[], selected: SelectedDays): SelectedDays => {
  const { departing, returning } = selected;
  const [first, last] = [days.find(Boolean) ?? '', days.findLast(Boolean) ?? ''];
  const isInWeek = departing && departing <= last && (returning ?? departing) >= first;
  return isInWeek ? selected : NO_DAYS;
};

const createSelectionStore = (initial: SelectedDays) => {
  const { subscribe, notify } = createObservers();
  let selected = initial;
  return {
    subscribe,
    get: () => selected,
    set: (next: SelectedDays) => {
      selected = next;
      notify();
    },
  };
};

/**
 * Passes the selection to the weeks without rendering the list: only weeks whose days have changed
 * render again.
 */
const SelectionContext = createContext(createSelectionStore(NO_DAYS));

interface MonthListProps {
  onPress: (day: string) => void;
}

const ConnectedWeek = ({
  days,
  ...props
}: MonthListProps & { days: readonly (string | null)[]; today: string }) => {
  const selectionStore = use(SelectionContext);
  const getSelection = () => getTripInWeek(days, selectionStore.get());
  const { departing, returning } = useSyncExternalStore(
    selectionStore.subscribe,
    getSelection,
    getSelection,
  );
  return <Week {...{ departing, returning, days }} {...props} />;
};

const MonthList = memo(({ opensAt, onPress }: MonthListProps & { opensAt: string | null }) => {
  const [rows] = useState(getCalendarRows);
  const [layouts] = useState(() => getRowLayouts(rows));
  const today = toDate().format('YYYY-MM-DD');
  // The title of the departure's month, or of this one.
  const [firstRow] = useState(() =>
    Math.max(
      rows.findIndex((row) => row.key === opensAt?.slice(0, 7)),
      0,
    ),
  );
  return (
    <>
      <View aria-hidden style={styles.weekdays}>
        {getWeekdays().map((name) => (
          <Text key={name} center style={styles.weekday} tone="secondary" variant="caption">
            {name}
          </Text>
        ))}
      </View>
      <View {...getGridNavigationProps(7)} style={styles.list}>
        <FlatList
          CellRendererComponent={ListCell}
          data={rows}
          getItemLayout={(_rows, index) => layouts[index]!}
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
  selected: SelectedDays;
}

export const CalendarList = ({ selected, onPress }: Props) => {
  const [opensAt] = useState(selected.departing);
  const [selectionStore] = useState(() => createSelectionStore(selected));
  useLayoutEffect(() => selectionStore.set(selected), [selectionStore, selected]);
  return (
    <SelectionContext value={selectionStore}>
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
