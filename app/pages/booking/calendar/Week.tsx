import { memo } from 'react';
import { StyleSheet, Text as NativeText, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { variants } from '#/components/text';
import { toDate } from '#/config/dates';
import { colors, fonts, type GlyphName } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

import { type ChosenDays, type DayMark, markDay } from './chooseDay';

export const WEEK_HEIGHT = 52;
const CIRCLE = 44;

const arrows: Partial<Record<NonNullable<DayMark>, { name: GlyphName; flip?: boolean }>> = {
  departure: { name: 'TRANSIT_ONE_WAY', flip: true },
  return: { name: 'TRANSIT_ONE_WAY' },
  both: { name: 'TRANSIT_RETURN' },
};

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

interface DayProps {
  day: string;
  mark: DayMark;
  isToday: boolean;
  isOver: boolean;
  onPress: (day: string) => void;
}

const Day = ({ day, mark, isToday, isOver, onPress }: DayProps) => {
  const arrow = mark && arrows[mark];
  return (
    <Touchable
      aria-current={arrow !== undefined}
      aria-label={nameDay(day, mark)}
      disabled={isOver}
      onPress={() => onPress(day)}
      style={styles.press}
    >
      <View style={[styles.circle, arrow && styles.chosen]}>
        <NativeText
          maxFontSizeMultiplier={1.3}
          style={[styles.number, isOver && styles.over, arrow && styles.chosenNumber]}
        >
          {Number(day.slice(-2))}
        </NativeText>
        {arrow && <Icon {...arrow} color="WHITE" lineHeight={8} size={mark === 'both' ? 9 : 6} />}
        {isToday && !arrow && <View style={styles.today} />}
      </View>
    </Touchable>
  );
};

interface Props extends ChosenDays {
  days: readonly (string | null)[];
  today: string;
  onPress: (day: string) => void;
}

/** One week of a month. The days between there and back lie on a band. */
export const Week = memo(({ days, today, onPress, ...chosen }: Props) => (
  <View style={styles.week}>
    {days.map((day, index) => {
      if (!day) return <View key={index} style={styles.cell} />;
      const mark = markDay(day, chosen);
      const isTrip = Boolean(chosen.returning) && mark !== 'both';
      return (
        <View key={day} style={[styles.cell, mark === 'departure' && styles.aboveBand]}>
          {mark && isTrip && <View style={[styles.band, mark in bandEnds && bandEnds[mark]]} />}
          <Day
            day={day}
            isOver={day < today}
            isToday={day === today}
            mark={mark}
            onPress={onPress}
          />
        </View>
      );
    })}
  </View>
));

const styles = StyleSheet.create({
  week: { flexDirection: 'row', height: WEEK_HEIGHT, paddingHorizontal: 12 },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  // On a narrow screen the circle is wider than its cell.
  aboveBand: { zIndex: 1 },
  press: { alignItems: 'center', justifyContent: 'center', width: '100%', height: WEEK_HEIGHT },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
  },
  chosen: { backgroundColor: colors.QV_LIGHT_BLUE },
  number: {
    ...variants.figure,
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
  },
  chosenNumber: { color: colors.WHITE, fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM },
  over: { color: colors.GREY_MEDIUM },
  today: {
    position: 'absolute',
    bottom: 5,
    width: 5,
    height: 5,
    borderRadius: 3,
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
  band: {
    position: 'absolute',
    top: (WEEK_HEIGHT - CIRCLE) / 2,
    left: 0,
    right: 0,
    height: CIRCLE,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
  fromMiddle: { left: '50%' },
  toMiddle: { right: '50%' },
});

const bandEnds: Partial<Record<string, object>> = {
  departure: styles.fromMiddle,
  return: styles.toMiddle,
};
