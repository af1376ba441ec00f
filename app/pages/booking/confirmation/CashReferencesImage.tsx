import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Rect, Text } from 'react-native-svg';

import { colors } from '#/config/theme';

interface Props {
  /** Takes the picture, as Base64 text. */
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

/** What one takes along to the shop, drawn unseen. */
export const CashReferencesImage = ({ onRendered, title, lines, headers, rows }: Props) => {
  const picture = useRef<Svg>(null);
  let y = MARGIN;
  const write = (text: string, x = MARGIN, fontWeight = '400') => (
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
  const below = (height: number) => {
    y += height;
  };
  const drawn = [title, ...lines].map((text, index) => {
    below(LINE_HEIGHT);
    return write(text, MARGIN, index === 0 ? '600' : '400');
  });
  below(2 * LINE_HEIGHT);
  drawn.push(write(headers[0]), write(headers[1], SECOND_COLUMN));
  for (const { shops, number } of rows) {
    below(LINE_HEIGHT / 2);
    drawn.push(
      <Rect
        key={y}
        x={MARGIN}
        y={y}
        width={WIDTH - 2 * MARGIN}
        height={2}
        fill={colors.GREY_LIGHT}
      />,
    );
    below(LINE_HEIGHT);
    drawn.push(write(number, SECOND_COLUMN, '600'));
    for (const [index, shop] of shops.entries()) {
      if (index > 0) below(LINE_HEIGHT);
      drawn.push(write(shop));
    }
  }
  const size = { width: WIDTH, height: y + MARGIN };
  return (
    // Phones have nothing to draw from before it lies somewhere, and iPhones no size unless told.
    <View
      aria-hidden
      style={styles.unseen}
      onLayout={() => picture.current?.toDataURL(onRendered, size)}
    >
      <Svg ref={picture} {...size} viewBox={`0 0 ${size.width} ${size.height}`}>
        <Rect {...size} fill={colors.WHITE} />
        {drawn}
      </Svg>
    </View>
  );
};

const styles = StyleSheet.create({
  unseen: { position: 'absolute', top: 0, left: 0, opacity: 0, pointerEvents: 'none' },
});
