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
  dotPositions.map(({ progress, height }) => (
    <View key={progress} style={[styles.dot, { left: `${progress * 100}%`, bottom: height }]} />
  ));
