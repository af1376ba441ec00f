import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { metrics } from '#/config/theme';

export const PassFooter = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>{children}</View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: metrics.padding,
    paddingVertical: 6,
  },
});
