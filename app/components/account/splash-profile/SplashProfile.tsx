import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { colors, fonts, IconGlyphs, metrics } from '#/config/theme';

import { getGreeting } from './greeting';

interface Props {
  name?: string;
  /** Draws a line below the greeting. */
  withLine?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The airline's mark and a greeting for the time of day. */
const SplashProfile = ({ name = '', withLine = false, style }: Props) => (
  <View style={[styles.header, style]}>
    <Text aria-hidden style={styles.logo}>
      {IconGlyphs.LOGO}
    </Text>
    <Text style={styles.greeting}>
      {getGreeting()} {name !== '' && <Text style={styles.name}>{name}</Text>}
    </Text>
    {withLine && <View style={styles.line} />}
  </View>
);

export default memo(SplashProfile);

const { scaleCoefficient, width } = metrics;

const styles = StyleSheet.create({
  header: { width: '100%' },
  logo: {
    color: colors.WHITE,
    fontFamily: fonts.NORV_ICON,
    fontSize: Math.max(24, 24 * scaleCoefficient),
  },
  greeting: {
    marginTop: 8,
    color: colors.WHITE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: 18 * scaleCoefficient,
  },
  name: { fontFamily: fonts.NEUEHAASUNICAPRO_BOLD },
  line: {
    width: Math.round(width - 30 * scaleCoefficient),
    height: 1,
    marginTop: 12,
    backgroundColor: colors.WHITE_50_ALPHA,
  },
});
