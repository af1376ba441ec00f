import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Rect, Text } from 'react-native-svg';

import { colors } from '#/config/theme';

interface Props {
  onRendered: (base64: string) => void;
  title: string;
  lines: readonly string[];
  headers: readonly [shop: string, reference: string];
  rows: readonly { shops: readonly string[]; number: string }[];
}

const WIDTH = 1080;
const MARGIN = 60;
const SECOND_COLUMN = 560;
const LINE_HEIGHT = 48;

/** Renders the payment references off-screen, to save them among the user's photos. */
export const CashReferencesImage = ({ onRendered, title, lines, headers, rows }: Props) => {
  const svgRef = useRef<Svg>(null);
  let y = MARGIN;
  const renderText = (text: string, x = MARGIN, fontWeight = '400') => (
    <Text
      key={`${x}/${y}`}
      {...{ x, y, fontWeight }}
      fontSize={32}
      fontFamily="sans-serif"
      fill={colors.QV_BRAND_BLUE}
    >
      {text}
    </Text>
  );
  const moveDown = (height: number) => {
    y += height;
  };
  const elements = [title, ...lines].map((text, index) => {
    moveDown(LINE_HEIGHT);
    return renderText(text, MARGIN, index === 0 ? '600' : '400');
  });
  moveDown(2 * LINE_HEIGHT);
  elements.push(renderText(headers[0]), renderText(headers[1], SECOND_COLUMN));
  for (const { shops, number } of rows) {
    moveDown(LINE_HEIGHT / 2);
    elements.push(
      <Rect
        key={y}
        x={MARGIN}
        y={y}
        width={WIDTH - 2 * MARGIN}
        height={2}
        fill={colors.GREY_LIGHT}
      />,
    );
    moveDown(LINE_HEIGHT);
    elements.push(renderText(number, SECOND_COLUMN, '600'));
    for (const [index, shop] of shops.entries()) {
      if (index > 0) moveDown(LINE_HEIGHT);
      elements.push(renderText(shop));
    }
  }
  const size = { width: WIDTH, height: y + MARGIN };
  return (
    // Phones can export the image only after its layout, and iOS only with a size.
    <View
      aria-hidden
      style={styles.offScreen}
      onLayout={() => svgRef.current?.toDataURL(onRendered, size)}
    >
      <Svg ref={svgRef} {...size} viewBox={`0 0 ${size.width} ${size.height}`}>
        <Rect {...size} fill={colors.WHITE} />
        {elements}
      </Svg>
    </View>
  );
};

const styles = StyleSheet.create({
  offScreen: { position: 'absolute', top: 0, left: 0, opacity: 0, pointerEvents: 'none' },
});
