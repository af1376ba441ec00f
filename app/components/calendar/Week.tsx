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

/** With a larger font scale, two digits do not fit into their circle. */
const MAX_FONT_SCALE = 1.3;

/**
 * Browsers do not allow `aria-selected` on a button, and React Native does not support
 * `aria-current`.
 */
const selectedAttribute = Platform.OS === 'web' ? 'aria-current' : 'aria-selected';

interface DayProps {
  day: string;
  mark: DayMark;
  isPast: boolean;
  onPress: (day: string) => void;
}

/** A plain `Text` instead of a `Touchable`, because the calendar has hundreds of days. */
const Day = memo(({ day, mark, isPast, onPress }: DayProps) => {
  const isSelected = mark !== undefined && mark !== 'between';
  return (
    <NativeText
      {...usePressableText(isPast ? null : () => onPress(day))}
      {...{ [selectedAttribute]: isSelected }}
      aria-disabled={isPast}
      aria-hidden={isPast}
      aria-label={isPast ? undefined : getDayLabel(day, mark)}
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      role="button"
      style={[styles.day, isPast && styles.past, isSelected && styles.selected]}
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

export const Week = memo(({ days, today, onPress, ...selected }: Props) => {
  const marks = days.map((day) => (day ? getDayMark(day, selected) : undefined));
  const hasMarks = days.includes(today) || marks.some(Boolean);
  return (
    <View style={styles.week}>
      {hasMarks && (
        <DayMarks
          isRoundTrip={selected.returning !== null}
          marks={marks}
          todayColumn={days.indexOf(today)}
        />
      )}
      {days.map((day, index) =>
        day ? (
          <Day key={day} day={day} isPast={day < today} mark={marks[index]} onPress={onPress} />
        ) : (
          <View key={index} style={styles.emptyDay} />
        ),
      )}
    </View>
  );
});

const SIZE = metrics.getScaledRoundedValue(16);
const LINE_HEIGHT = metrics.getScaledRoundedValue(22);
const SCALED_LINE_HEIGHT = scaleWithFont(LINE_HEIGHT, MAX_FONT_SCALE);
const fontShrinkFactor = getFontShrinkFactor(MAX_FONT_SCALE);

const styles = StyleSheet.create({
  week: { flexDirection: 'row', height: WEEK_HEIGHT, paddingHorizontal: WEEK_PADDING },
  emptyDay: { flex: 1 },
  day: {
    ...variants.figure,
    flex: 1,
    height: WEEK_HEIGHT,
    paddingVertical: (WEEK_HEIGHT - SCALED_LINE_HEIGHT) / 2,
    fontSize: fontShrinkFactor * SIZE,
    lineHeight: fontShrinkFactor * LINE_HEIGHT,
    textAlign: 'center',
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
  },
  past: { color: colors.GREY_MEDIUM },
  selected: { color: colors.WHITE, fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM },
});
