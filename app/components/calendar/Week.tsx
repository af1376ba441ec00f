import { memo } from 'react';
import { Platform, StyleSheet, Text as NativeText, View } from 'react-native';

import { usePressableText } from '#/components/controls/touchable/usePressableText';
import { variants } from '#/components/text';
import { toDate } from '#/config/dates';
import { colors, fonts, scaleWithFont, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { getFontShrinkFactor } from '#/platform/font-scale';

import { type SelectedDays, type DayMark, getDayMark } from './selectDay';
import { DayMarks, WEEK_HEIGHT, WEEK_PADDING } from './DayMarks';

/** "viernes 9 de enero, ida" */
const getDayLabel = (day: string, mark: DayMark): string =>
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
const MAX_FONT_SCALE = 1.3;

/** How browsers and phones call what stands out among others. */
const current = Platform.OS === 'web' ? 'aria-current' : 'aria-selected';

interface DayProps {
  day: string;
  mark: DayMark;
  isPast: boolean;
  onPress: (day: string) => void;
}

/** A text that can be pressed and nothing more: there are hundreds of them. */
const Day = memo(({ day, mark, isPast, onPress }: DayProps) => {
  const isEnd = mark !== undefined && mark !== 'between';
  return (
    <NativeText
      {...usePressableText(isPast ? null : () => onPress(day))}
      {...{ [current]: isEnd }}
      aria-disabled={isPast}
      // Nobody wants to hear the days before today.
      aria-hidden={isPast}
      aria-label={isPast ? undefined : getDayLabel(day, mark)}
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      role="button"
      style={[styles.day, isPast && styles.over, isEnd && styles.chosen]}
    >
      {Number(day.slice(-2))}
    </NativeText>
  );
});

interface Props extends SelectedDays {
  days: readonly (string | null)[];
  today: string;
  onPress: (day: string) => void;
}

/** One week of a month. */
export const Week = memo(({ days, today, onPress, ...chosen }: Props) => {
  const marks = days.map((day) => (day ? getDayMark(day, chosen) : undefined));
  const hasMarks = days.includes(today) || marks.some(Boolean);
  return (
    <View style={styles.week}>
      {hasMarks && (
        <DayMarks
          isRoundTrip={chosen.returning !== null}
          marks={marks}
          todayColumn={days.indexOf(today)}
        />
      )}
      {days.map((day, index) =>
        day ? (
          <Day key={day} day={day} isPast={day < today} mark={marks[index]} onPress={onPress} />
        ) : (
          <View key={index} style={styles.noDay} />
        ),
      )}
    </View>
  );
});

const SIZE = metrics.getScaledRoundedValue(16);
const LINE_HEIGHT = metrics.getScaledRoundedValue(22);
/** Phones let the line grow with the type. */
const SCALED_LINE_HEIGHT = scaleWithFont(LINE_HEIGHT, MAX_FONT_SCALE);
const share = getFontShrinkFactor(MAX_FONT_SCALE);

const styles = StyleSheet.create({
  week: { flexDirection: 'row', height: WEEK_HEIGHT, paddingHorizontal: WEEK_PADDING },
  noDay: { flex: 1 },
  day: {
    ...variants.figure,
    flex: 1,
    height: WEEK_HEIGHT,
    paddingVertical: (WEEK_HEIGHT - SCALED_LINE_HEIGHT) / 2,
    fontSize: share * SIZE,
    lineHeight: share * LINE_HEIGHT,
    textAlign: 'center',
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
  },
  over: { color: colors.GREY_MEDIUM },
  chosen: { color: colors.WHITE, fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM },
});
