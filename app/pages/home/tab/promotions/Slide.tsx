import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AutoFitText } from '#/components/layout/auto-fit-text';
import { colors, fonts, metrics } from '#/config/theme';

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

/** Grows smaller until it fits. */
export const SlideTitle = ({ children = '' }: { children?: string }) => (
  <View role="heading" aria-level={2}>
    <AutoFitText
      defaultFontSize={metrics.scale(metrics.isLow ? 26 : 34)}
      numberOfLines={3}
      style={styles.title}
      width="100%"
    >
      {children}
    </AutoFitText>
  </View>
);

const styles = StyleSheet.create({
  title: { color: colors.WHITE, fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT },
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
