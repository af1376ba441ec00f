/*
 * Stacks its children in a padded white bar, whose shadow falls upwards to set it off from the
 * content above it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors, metrics } from '#/config/theme';

export const PageFooter = ({ children }: { children: ReactNode }) => (
  <View style={styles.footer}>{children}</View>
);

const styles = StyleSheet.create({
  footer: {
    gap: 12,
    padding: metrics.padding,
    backgroundColor: colors.WHITE,
    boxShadow: '0 -2px 12px rgba(12, 31, 63, 0.08)',
  },
});
