import { useEffect, useState } from 'react';
import { Animated, StyleSheet, Text } from 'react-native';

import { Icon } from '#/components/icon';
import { hasNativeDriver, motionTime } from '#/components/motion';
import { colors, fonts, metrics } from '#/config/theme';

const FADE = 250;

/** Why the sign-in failed, above its form. */
export const LoginOverlayWarning = ({ message }: { message: string }) => {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: 1,
      duration: motionTime(FADE),
      useNativeDriver: hasNativeDriver,
    }).start();
  }, [opacity]);

  return (
    <Animated.View role="alert" style={[styles.row, { opacity }]}>
      <Icon name="WARNING" color="QV_BRAND_BLUE" size={26} lineHeight={26} style={styles.icon} />
      <Text style={styles.message}>{message}</Text>
    </Animated.View>
  );
};

const scaled = metrics.getScaledRoundedValue;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: scaled(23),
    paddingVertical: scaled(12),
    paddingHorizontal: scaled(20),
    borderRadius: 12,
    backgroundColor: colors.QV_YELLOW,
  },
  icon: { marginRight: scaled(15) },
  message: {
    flex: 1,
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXXSmall,
  },
});
