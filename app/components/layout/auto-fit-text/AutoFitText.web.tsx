import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';

import { type AutoFitTextProps, MIN_FONT_SCALE } from './AutoFitTextProps';

/** Finds the largest size, in whole points, at which the text fits its box, and leaves it there. */
const fit = (node: HTMLElement, largest: number): number => {
  const fitsAt = (size: number): boolean => {
    node.style.fontSize = `${size}px`;
    return node.scrollWidth <= node.clientWidth && node.scrollHeight <= node.clientHeight + 1;
  };
  if (fitsAt(largest)) return largest;
  let size = Math.floor(largest * MIN_FONT_SCALE);
  let tooLarge = Math.ceil(largest);
  while (tooLarge - size > 1) {
    const middle = Math.floor((size + tooLarge) / 2);
    if (fitsAt(middle)) size = middle;
    else tooLarge = middle;
  }
  node.style.fontSize = `${size}px`;
  return size;
};

/** A text that is drawn smaller when it would not fit otherwise. */
const AutoFitText = ({
  children,
  width,
  defaultFontSize,
  numberOfLines = 1,
  style,
}: AutoFitTextProps) => {
  const text = useRef<Text & HTMLElement>(null);
  const [fontSize, setFontSize] = useState(defaultFontSize);
  const [room, setRoom] = useState(0);
  useLayoutEffect(() => {
    if (text.current && room > 0) setFontSize(fit(text.current, defaultFontSize));
  }, [children, defaultFontSize, numberOfLines, room]);
  return (
    <Text
      ref={text}
      numberOfLines={numberOfLines}
      // A tab that is hidden has no width, and gets its own back whenever somebody asks for it.
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setRoom(layout.width)}
      style={[styles.text, style, { width, fontSize }]}
    >
      {children}
    </Text>
  );
};

const styles = StyleSheet.create({
  /**
   * A word is made smaller, never broken. What fits in whole points may lack a fraction of one, for which a browser would
   * put dots in place of the last letters.
   */
  text: { wordWrap: 'normal', textOverflow: 'clip' } as object,
});

export default AutoFitText;
