import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ConnectivityStatus } from '#/components/page/connectivity-status';
import { colors, metrics } from '#/config/theme';

/** Holds a page's next step at its lower edge, and tells there when the device is offline. */
export const PageFooter = ({ children }: { children: ReactNode }) => (
  <View style={styles.footer}>
    <ConnectivityStatus position="in-place" />
    <View style={styles.content}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  footer: { backgroundColor: colors.WHITE, boxShadow: '0 -2px 12px rgba(12, 31, 63, 0.08)' },
  content: { gap: 12, padding: metrics.padding },
});
