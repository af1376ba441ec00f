import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { colors, type GlyphName } from '#/config/theme';
import { getFontShrinkFactor } from '#/platform/font-scale';

import type { DayMark } from './selectDay';

export const WEEK_HEIGHT = 52;
/** Beside the days. On the smallest phones each of them still has room for a thumb. */
export const WEEK_PADDING = 6;
const CIRCLE = 44;
const COLUMN_WIDTH_PERCENT = 100 / 7;
/** Larger, an arrow would lie on its number. */
const share = getFontShrinkFactor(1);

const arrows: Partial<Record<NonNullable<DayMark>, { name: GlyphName; flip?: boolean }>> = {
  departure: { name: 'TRANSIT_ONE_WAY', flip: true },
  return: { name: 'TRANSIT_ONE_WAY' },
  both: { name: 'TRANSIT_RETURN' },
};

interface Props {
  /** One for each column. */
  marks: readonly DayMark[];
  isRoundTrip: boolean;
  /** The column of today, or -1. */
  todayColumn: number;
}

/** Lies behind the numbers of a week: the first and the last day of the trip, a band between them, and today. */
export const DayMarks = ({ marks, isRoundTrip, todayColumn }: Props) => {
  const first = marks.findIndex(Boolean);
  const last = marks.findLastIndex(Boolean);
  const from = marks[first] === 'departure' ? first + 0.5 : first;
  const to = marks[last] === 'return' ? last + 0.5 : last + 1;
  const isBand = isRoundTrip && first >= 0 && marks[first] !== 'both';
  return (
    <View aria-hidden style={styles.marks}>
      {isBand && (
        <View
          style={[
            styles.band,
            {
              left: `${from * COLUMN_WIDTH_PERCENT}%`,
              width: `${(to - from) * COLUMN_WIDTH_PERCENT}%`,
            },
          ]}
        />
      )}
      {marks.map((mark, column) => {
        const arrow = mark && arrows[mark];
        if (!arrow && column !== todayColumn) return null;
        return (
          <View key={column} style={[styles.column, { left: `${column * COLUMN_WIDTH_PERCENT}%` }]}>
            <View style={[styles.circle, arrow && styles.chosen]}>
              {arrow ? (
                <Icon {...arrow} color="WHITE" lineHeight={share * 8} size={share * 9} />
              ) : (
                <View style={styles.today} />
              )}
            </View>
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  marks: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: WEEK_PADDING,
    right: WEEK_PADDING,
    pointerEvents: 'none',
  },
  band: {
    position: 'absolute',
    top: (WEEK_HEIGHT - CIRCLE) / 2,
    height: CIRCLE,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
  column: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    width: `${COLUMN_WIDTH_PERCENT}%`,
    height: WEEK_HEIGHT,
  },
  circle: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    width: CIRCLE,
    height: CIRCLE,
    paddingBottom: 4,
    borderRadius: CIRCLE / 2,
  },
  chosen: { backgroundColor: colors.QV_LIGHT_BLUE },
  today: { width: 5, height: 5, borderRadius: 3, backgroundColor: colors.QV_LIGHT_BLUE },
});
