import { StyleSheet, View } from 'react-native';

import { colors } from '#/config/theme';

import { dotPositions, DOT_SIZE } from './dotPositions';

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    width: DOT_SIZE,
    height: DOT_SIZE,
    marginLeft: -DOT_SIZE / 2,
    borderRadius: 2,
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
});

export const ArcDots = () =>
  dotPositions.map(({ way, height }) => (
    <View key={way} style={[styles.dot, { left: `${way * 100}%`, bottom: height }]} />
  ));
