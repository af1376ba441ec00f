import { memo } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { type ColorKey, colors, fonts, metrics } from '#/config/theme';

import Icon from '#/components/controls/icon/Icon';

type Layout = 'small' | 'medium' | 'large' | 'xlarge' | 'xxl';

interface Props {
  layout: Layout;
  from: string;
  to: string;
  departureDay?: string;
  arrivalDay?: string;
  /** A CSS color, not a `ColorKey`. */
  color?: string;
  arrowColor?: ColorKey;
  arrowSize?: number;
  style?: StyleProp<ViewStyle>;
}

const { scale } = metrics;

const codeStyles = StyleSheet.create<Record<Layout, TextStyle>>({
  small: { color: colors.GREY, fontSize: scale(12) },
  medium: { color: colors.WHITE, fontSize: scale(15) },
  large: { color: colors.WHITE, fontSize: scale(16) },
  xlarge: {
    color: colors.QV_DARK_BLUE,
    fontSize: scale(30),
    fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT,
  },
  xxl: {
    color: colors.QV_DARK_BLUE,
    fontSize: scale(48),
    fontFamily: fonts.NEUEHAASUNICAPRO_THIN,
  },
});

const VisualFlightSectionDescription = ({
  layout,
  from,
  to,
  departureDay,
  arrivalDay,
  color,
  arrowColor = 'GREY',
  arrowSize = 7,
  style,
}: Props) => {
  const renderAirport = (code: string, day?: string) => (
    <View>
      {day ? <Text style={styles.day}>{day}</Text> : null}
      <Text style={[styles.code, codeStyles[layout], color ? { color } : undefined]}>
        {code.toUpperCase()}
      </Text>
    </View>
  );
  return (
    <View style={[styles.row, style]}>
      {renderAirport(from, departureDay)}
      <Icon
        name="TRANSIT_ONE_WAY"
        color={arrowColor}
        size={arrowSize}
        lineHeight={arrowSize}
        flip
        style={{ marginHorizontal: scale(layout === 'small' ? 6 : 10) }}
      />
      {renderAirport(to, arrivalDay)}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  code: { fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR },
  day: {
    color: colors.WHITE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: scale(12),
  },
});

export default memo(VisualFlightSectionDescription);
