import { memo, useSyncExternalStore } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';

import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import { isConnected, onConnectionChange } from '#/platform/network';

export interface ConnectivityStatusProps {
  position?: 'absolute-top' | 'absolute-bottom';
}

/** A strip that stands at an edge of its screen while the device is offline. */
const ConnectivityStatus = ({ position }: ConnectivityStatusProps) => {
  const isOnline = useSyncExternalStore(onConnectionChange, isConnected);
  if (isOnline) return null;
  return (
    <View
      role="alert"
      style={[
        styles.container,
        position === 'absolute-top' ? styles.absoluteTop : styles.absoluteBottom,
      ]}
    >
      <Text style={styles.message}>{TranslateManager.get('NATIVE_COMP_CONNECTIVITY_STATUS')}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  container: { backgroundColor: colors.QV_RED },
  message: {
    margin: metrics.scale(10),
    color: colors.WHITE,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.scale(14),
    textAlign: 'center',
  },
  absoluteTop: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 999 },
  absoluteBottom: {
    position: 'absolute',
    bottom: Platform.OS === 'android' ? 20 : 0,
    left: 0,
    right: 0,
  },
});

export default memo(ConnectivityStatus);
