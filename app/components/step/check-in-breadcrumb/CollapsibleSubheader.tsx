import { cloneElement, type ReactElement, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { hasFocusLeft } from '#/platform/focus';
import { useBackToClose } from '#/platform/navigation';

import Icon from '#/components/controls/icon/Icon';
import { getAnimationDuration } from '#/components/page/motion';
import Touchable from '#/components/controls/touchable/Touchable';

interface Props {
  title?: string;
  /** What drops down. It receives a way to close the sub-header. */
  children: ReactElement<{ closeHeader?: () => void }>;
  /** The height of the open content. */
  maxHeight?: number;
  /** Stands before the title. */
  substeps?: string;
  /** A value. */
  backgroundColor?: string;
}

/** The bar lies over the screen, which leaves it a fixed place. */
const MAX_FONT_SCALE = 1.3;

const { scale } = metrics;

export const SUBHEADER_HEIGHT = scale(55);

const OPEN_DURATION_MS = 200;
const CLOSE_DURATION_MS = 150;

/** A bar under the title of a screen that drops down its content over that screen. */
const CollapsibleSubheader = ({
  title = 'Default Title',
  children,
  maxHeight = 280,
  substeps,
  backgroundColor = colors.BLUE_SECONDARY,
}: Props) => {
  const [isOpen, setOpen] = useState(false);
  // Until it has closed.
  const [isSeen, setSeen] = useState(false);
  const [opening] = useState(() => new Animated.Value(0));

  const turn = (opens: boolean) => {
    // Each bit of a scroll asks to close it.
    if (opens === isOpen) return;
    setOpen(opens);
    setSeen(true);
    Animated.timing(opening, {
      toValue: opens ? 1 : 0,
      duration: getAnimationDuration(opens ? OPEN_DURATION_MS : CLOSE_DURATION_MS),
      easing: Easing.out(Easing.ease),
      // The height is animated too, which no native driver does.
      useNativeDriver: false,
    }).start(({ finished }) => finished && setSeen(opens));
  };
  const close = () => turn(false);
  useBackToClose(isOpen, close);
  // Whoever wants to scroll the page below closes it too: with a finger, or with a wheel in browsers.
  const scrolling = { onTouchMove: close, onWheel: close };

  // Whoever goes on by keyboard would be below the open list.
  const closeBehind = (event: unknown) => hasFocusLeft(event) && close();

  const height = opening.interpolate({ inputRange: [0, 1], outputRange: [0, maxHeight] });
  const rotate = opening.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  const opacity = opening.interpolate({ inputRange: [0, 1], outputRange: [0, 0.4] });

  return (
    <>
      {/* The bar drops down over the screen, so it takes up no room by itself. */}
      <View style={styles.room} />
      <View onBlur={closeBehind} style={[styles.place, isSeen && styles.open]}>
        <Touchable
          onPress={() => turn(!isOpen)}
          aria-expanded={isOpen}
          style={[styles.bar, { backgroundColor }]}
        >
          <Text variant="figure" tone="light" maxFontSizeMultiplier={MAX_FONT_SCALE}>
            {substeps ? (
              <Text
                variant="lead"
                color={colors.WHITE_80_ALPHA}
                maxFontSizeMultiplier={MAX_FONT_SCALE}
              >
                {substeps}
              </Text>
            ) : null}
            {title}
          </Text>
          <Animated.View style={[styles.arrow, { transform: [{ rotate }] }]}>
            <Icon name="ARROW_DOWN" color="WHITE" size={scale(16)} lineHeight={scale(16)} />
          </Animated.View>
        </Touchable>
        {isSeen && (
          <>
            <Animated.View style={[styles.content, { backgroundColor, height }]}>
              {cloneElement(children, { closeHeader: close })}
            </Animated.View>
            <Animated.View style={[styles.backdrop, { opacity }]}>
              <Pressable
                {...scrolling}
                aria-hidden
                tabIndex={-1}
                style={styles.fill}
                onPress={close}
              />
            </Animated.View>
          </>
        )}
      </View>
    </>
  );
};

export default CollapsibleSubheader;

const styles = StyleSheet.create({
  room: { height: SUBHEADER_HEIGHT },
  place: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    // What it opens also covers the strip of travellers, which lies over the seats.
    zIndex: 2,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.QV_BRAND_BLUE_WHITE,
  },
  // The backdrop covers the screen.
  open: { bottom: 0 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: SUBHEADER_HEIGHT,
    paddingHorizontal: 44,
  },
  arrow: { position: 'absolute', right: 16 },
  content: { overflow: 'hidden' },
  backdrop: { flex: 1, backgroundColor: colors.BLACK },
  fill: { flex: 1 },
});
