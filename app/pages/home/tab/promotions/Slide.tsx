import { type ReactNode, useState } from 'react';
import { type LayoutRectangle, ScrollView, StyleSheet, View } from 'react-native';

import { AutoFitText } from '#/components/layout/auto-fit-text';
import { colors, fonts, metrics } from '#/config/theme';

/** Where the words of the slide in view stand. Each slide measures its own. */
export const useWords = (index: number) => {
  const [places, setPlaces] = useState<Readonly<Record<number, LayoutRectangle>>>({});
  const measureAt = (place: number) => (layout: LayoutRectangle) =>
    setPlaces((before) => ({ ...before, [place]: layout }));
  return { words: places[index], measureAt };
};

interface Props {
  children: ReactNode;
  onMeasure: (words: LayoutRectangle) => void;
}

/** The words of a slide, at the foot of its picture. In a low window they scroll. */
export const Slide = ({ children, onMeasure }: Props) => (
  <ScrollView
    contentContainerStyle={styles.slide}
    nestedScrollEnabled
    showsVerticalScrollIndicator={false}
  >
    <View onLayout={({ nativeEvent }) => onMeasure(nativeEvent.layout)} style={styles.words}>
      {children}
    </View>
  </ScrollView>
);

interface TitleProps {
  children?: string;
  /** In points. */
  size?: number;
  lines?: number;
}

/** Grows smaller until it fits. */
export const SlideTitle = ({ children = '', size = 30, lines = 3 }: TitleProps) => (
  <View role="heading" aria-level={2}>
    <AutoFitText
      defaultFontSize={metrics.scale(metrics.isLow ? Math.min(size, 26) : size)}
      numberOfLines={lines}
      style={styles.title}
      width="100%"
    >
      {children}
    </AutoFitText>
  </View>
);

const styles = StyleSheet.create({
  title: { color: colors.WHITE, fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT },
  slide: { flexGrow: 1, justifyContent: 'flex-end' },
  words: {
    gap: 4,
    padding: 20,
    paddingTop: 8,
    paddingRight: 40,
    // The arrow passes there.
    paddingBottom: metrics.isLow ? 20 : 64,
  },
});
