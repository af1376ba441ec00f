import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import AutoFitText from '#/components/layout/auto-fit-text/AutoFitText';
import type { SlideTextArea } from '#/components/layout/Backdrop';
import { colors, fonts, metrics } from '#/config/theme';

export const useSlideTextAreas = () => {
  const [measured, setMeasured] = useState<Readonly<Record<number, SlideTextArea>>>({});
  const measureAt = (index: number) => (textArea: SlideTextArea) =>
    setMeasured((before) => ({ ...before, [index]: { ...before[index], ...textArea } }));
  return { textAreas: measured, measureAt };
};

interface Props {
  children: ReactNode;
  onMeasure: (textArea: SlideTextArea) => void;
}

export const Slide = ({ children, onMeasure }: Props) => (
  <ScrollView
    contentContainerStyle={styles.fill}
    nestedScrollEnabled
    showsVerticalScrollIndicator={false}
  >
    <View
      onLayout={({ nativeEvent }) => onMeasure({ spaceAbove: nativeEvent.layout.height })}
      style={styles.fill}
    />
    <View
      onLayout={({ nativeEvent }) => onMeasure({ height: nativeEvent.layout.height })}
      style={styles.text}
    >
      {children}
    </View>
  </ScrollView>
);

interface TitleProps {
  children?: string;
  size?: number;
  lines?: number;
}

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
  fill: { flexGrow: 1 },
  text: {
    gap: 4,
    padding: 20,
    paddingTop: 8,
    paddingRight: 40,
    paddingBottom: metrics.isLow ? 20 : 64,
  },
});
