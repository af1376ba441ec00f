import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';

import { ArcDots } from './ArcDots';
import { ARC_HEIGHT } from './dotPositions';

const styles = StyleSheet.create({
  arc: { height: ARC_HEIGHT + 12, alignItems: 'center' },
  plane: { position: 'absolute', bottom: ARC_HEIGHT - 7, transform: [{ rotate: '90deg' }] },
});

const arc = (
  <View aria-hidden style={styles.arc}>
    <ArcDots />
    <Icon name="PLANE_FILL" color="QV_BRAND_BLUE" size={18} lineHeight={18} style={styles.plane} />
  </View>
);

export const FlightArc = () => arc;
