import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';

import { type AutoFitTextProps, MIN_FONT_SCALE } from './AutoFitTextProps';

const fitFontSize = (node: HTMLElement, maxFontSize: number): number => {
  const fitsAt = (size: number): boolean => {
    node.style.fontSize = `${size}px`;
    return node.scrollWidth <= node.clientWidth && node.scrollHeight <= node.clientHeight + 1;
  };
  if (fitsAt(maxFontSize)) return maxFontSize;
  let size = Math.floor(maxFontSize * MIN_FONT_SCALE);
  let tooLarge = Math.ceil(maxFontSize);
  while (tooLarge - size > 1) {
    const middle = Math.floor((size + tooLarge) / 2);
    if (fitsAt(middle)) size = middle;
    else tooLarge = middle;
  }
  node.style.fontSize = `${size}px`;
  return size;
};

const AutoFitText = ({
  children,
  width,
  defaultFontSize,
  numberOfLines = 1,
  style,
}: AutoFitTextProps) => {
  const textRef = useRef<Text & HTMLElement>(null);
  const [fontSize, setFontSize] = useState(defaultFontSize);
  const [availableWidth, setAvailableWidth] = useState(0);
  useLayoutEffect(() => {
    if (textRef.current && availableWidth > 0)
      setFontSize(fitFontSize(textRef.current, defaultFontSize));
  }, [children, defaultFontSize, numberOfLines, availableWidth]);
  return (
    <Text
      ref={textRef}
      numberOfLines={numberOfLines}
      // A hidden tab reports a width of 0. Ignore it: the tab has its old width when it is visible
      // again.
      onLayout={({ nativeEvent: { layout } }) =>
        layout.width > 0 && setAvailableWidth(layout.width)
      }
      style={[styles.text, style, { width, fontSize }]}
    >
      {children}
    </Text>
  );
};

const styles = StyleSheet.create({
  /**
   * Long words shrink and do not break. The fitted text may be a fraction of a point too wide:
   * `clip` prevents browsers from replacing its last letters with an ellipsis.
   */
  text: { wordWrap: 'normal', textOverflow: 'clip' } as object,
});

export default AutoFitText;
