import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { metrics } from '#/config/theme';

/** Shows the actions side by side, so that the code above stays fully visible. */
export const PassFooter = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>{children}</View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    // With a large font, the actions are below one another.
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: metrics.padding,
    paddingVertical: 6,
  },
});
