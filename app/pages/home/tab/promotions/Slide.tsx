import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { metrics } from '#/config/theme';

/** The words of a slide, at the foot of its picture. In a low window they scroll. */
export const Slide = ({ children }: { children: ReactNode }) => (
  <ScrollView
    contentContainerStyle={styles.words}
    nestedScrollEnabled
    showsVerticalScrollIndicator={false}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  words: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    gap: 4,
    padding: 20,
    paddingRight: 40,
    // The arrow passes there.
    paddingBottom: metrics.isLow ? 20 : 64,
  },
});
