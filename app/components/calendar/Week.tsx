import { memo } from 'react';
import { Platform, StyleSheet, Text as NativeText, View } from 'react-native';

import { usePressableText } from '#/components/controls/touchable/usePressableText';
import { variants } from '#/components/text';
import { toDate } from '#/config/dates';
import { colors, fonts, growWithType, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { getShareUpTo } from '#/platform/letters';

import { type ChosenDays, type DayMark, markDay } from './chooseDay';
import { DayMarks, WEEK_HEIGHT, WEEK_SIDE } from './DayMarks';

/** "viernes 9 de enero, ida" */
const nameDay = (day: string, mark: DayMark): string =>
  [
    toDate(day).format('dddd LL'),
    (mark === 'departure' || mark === 'both') &&
      TranslateManager.get('NATIVE_BOOK_A_FLIGHT_CALENDAR_DEPARTING'),
    (mark === 'return' || mark === 'both') &&
      TranslateManager.get('NATIVE_BOOK_A_FLIGHT_CALENDAR_RETURNING'),
  ]
    .filter(Boolean)
    .join(', ');

/** In larger type two figures would not fit into their circle. */
const LARGEST = 1.3;

/** How browsers and phones call what stands out among others. */
const current = Platform.OS === 'web' ? 'aria-current' : 'aria-selected';

interface DayProps {
  day: string;
  mark: DayMark;
  isOver: boolean;
  onPress: (day: string) => void;
}

/** A text that can be pressed and nothing more: there are hundreds of them. */
const Day = memo(({ day, mark, isOver, onPress }: DayProps) => {
  const isEnd = mark !== undefined && mark !== 'between';
  return (
    <NativeText
      {...usePressableText(isOver ? null : () => onPress(day))}
      {...{ [current]: isEnd }}
      aria-disabled={isOver}
      // Nobody wants to hear the days before today.
      aria-hidden={isOver}
      aria-label={isOver ? undefined : nameDay(day, mark)}
      maxFontSizeMultiplier={LARGEST}
      role="button"
      style={[styles.day, isOver && styles.over, isEnd && styles.chosen]}
    >
      {Number(day.slice(-2))}
    </NativeText>
  );
});

interface Props extends ChosenDays {
  days: readonly (string | null)[];
  today: string;
  onPress: (day: string) => void;
}

/** One week of a month. */
export const Week = memo(({ days, today, onPress, ...chosen }: Props) => {
  const marks = days.map((day) => (day ? markDay(day, chosen) : undefined));
  const hasMarks = days.includes(today) || marks.some(Boolean);
  return (
    <View style={styles.week}>
      {hasMarks && (
        <DayMarks
          isRoundTrip={chosen.returning !== null}
          marks={marks}
          today={days.indexOf(today)}
        />
      )}
      {days.map((day, index) =>
        day ? (
          <Day key={day} day={day} isOver={day < today} mark={marks[index]} onPress={onPress} />
        ) : (
          <View key={index} style={styles.noDay} />
        ),
      )}
    </View>
  );
});

const SIZE = metrics.getScaledRoundedValue(16);
const LINE = metrics.getScaledRoundedValue(22);
/** Phones let the line grow with the type. */
const LINE_IN_VIEW = growWithType(LINE, LARGEST);
const share = getShareUpTo(LARGEST);

const styles = StyleSheet.create({
  week: { flexDirection: 'row', height: WEEK_HEIGHT, paddingHorizontal: WEEK_SIDE },
  noDay: { flex: 1 },
  day: {
    ...variants.figure,
    flex: 1,
    height: WEEK_HEIGHT,
    paddingVertical: (WEEK_HEIGHT - LINE_IN_VIEW) / 2,
    fontSize: share * SIZE,
    lineHeight: share * LINE,
    textAlign: 'center',
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
  },
  over: { color: colors.GREY_MEDIUM },
  chosen: { color: colors.WHITE, fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM },
});
