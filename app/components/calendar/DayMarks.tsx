import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { colors, type GlyphName } from '#/config/theme';
import { getFontShrinkFactor } from '#/platform/font-scale';

import type { DayMark } from './selectDay';

export const WEEK_HEIGHT = 52;
/** Leaves 44 points for each day on a screen of 320 points. */
export const WEEK_PADDING = 6;
const CIRCLE = 44;
const COLUMN_WIDTH_PERCENT = 100 / 7;
/**
 * Arrows do not grow with the device's font scale, as larger ones would cover the number of the
 * day.
 */
const fontShrinkFactor = getFontShrinkFactor(1);

const arrows: Partial<Record<NonNullable<DayMark>, { name: GlyphName; flip?: boolean }>> = {
  departure: { name: 'TRANSIT_ONE_WAY', flip: true },
  return: { name: 'TRANSIT_ONE_WAY' },
  both: { name: 'TRANSIT_RETURN' },
};

interface Props {
  marks: readonly DayMark[];
  isRoundTrip: boolean;
  /** -1 if today is in another week. */
  todayColumn: number;
}

export const DayMarks = ({ marks, isRoundTrip, todayColumn }: Props) => {
  const first = marks.findIndex(Boolean);
  const last = marks.findLastIndex(Boolean);
  const from = marks[first] === 'departure' ? first + 0.5 : first;
  const to = marks[last] === 'return' ? last + 0.5 : last + 1;
  const hasBand = isRoundTrip && first >= 0 && marks[first] !== 'both';
  return (
    <View aria-hidden style={styles.marks}>
      {hasBand && (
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
            <View style={[styles.circle, arrow && styles.selected]}>
              {arrow ? (
                <Icon
                  {...arrow}
                  color="WHITE"
                  lineHeight={fontShrinkFactor * 8}
                  size={fontShrinkFactor * 9}
                />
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
  selected: { backgroundColor: colors.QV_LIGHT_BLUE },
  today: { width: 5, height: 5, borderRadius: 3, backgroundColor: colors.QV_LIGHT_BLUE },
});
