import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { metrics } from '#/config/theme';

/** Holds what can be done with the pass in view at the lower edge, side by side, so low that the code stays whole. */
export const PassFooter = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>{children}</View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    // In large letters they stand below one another.
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: metrics.padding,
    paddingVertical: 6,
  },
});
