/*
 * Subscribes to the network state and draws a red strip with a translated message while there is
 * no connection. The caller chooses where the strip stands, and the strip comes and goes by itself
 * as the connection changes.
 */
import { useSyncExternalStore } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';

import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { isConnected, onConnectionChange } from '#/platform/network';

export interface ConnectivityStatusProps {
  /** Over its screen at an edge, or in the row where it stands. */
  position?: 'absolute-top' | 'absolute-bottom' | 'in-place';
}

/** A strip that shows while the device is offline. */
const ConnectivityStatus = ({ position = 'absolute-bottom' }: ConnectivityStatusProps) => {
  // React calls `isConnected` on each render and after each change it is told of, and renders anew
  // if the result differs.
  const isOnline = useSyncExternalStore(onConnectionChange, isConnected);
  if (isOnline) return null;
  return (
    <View role="alert" style={[styles.container, styles[position]]}>
      <Text style={styles.message}>{TranslateManager.get('NATIVE_COMP_CONNECTIVITY_STATUS')}</Text>
    </View>
  );
};

/**
 * The last three keys are the values of `position`, which picks its style by name. A new position
 * needs an entry here, even an empty one like 'in-place', which leaves the strip in the normal
 * flow.
 */
const styles = StyleSheet.create({
  container: { backgroundColor: colors.QV_RED },
  message: {
    margin: metrics.scale(10),
    color: colors.WHITE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.scale(14),
    textAlign: 'center',
  },
  'in-place': {},
  'absolute-top': { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 999 },
  'absolute-bottom': {
    position: 'absolute',
    bottom: Platform.OS === 'android' ? 20 : 0,
    left: 0,
    right: 0,
  },
});

export default ConnectivityStatus;
