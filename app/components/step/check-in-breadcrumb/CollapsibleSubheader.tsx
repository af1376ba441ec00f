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
  children: ReactElement<{ closeHeader?: () => void }>;
  maxHeight?: number;
  /** Shown before the title, such as "4/5". */
  substeps?: string;
  backgroundColor?: string;
}

/** The screen reserves a fixed height for the bar, which larger text would exceed. */
const MAX_FONT_SCALE = 1.3;

const { scale } = metrics;

export const SUBHEADER_HEIGHT = scale(55);

const OPEN_DURATION_MS = 200;
const CLOSE_DURATION_MS = 150;

const CollapsibleSubheader = ({
  title = 'Default Title',
  children,
  maxHeight = 280,
  substeps,
  backgroundColor = colors.BLUE_SECONDARY,
}: Props) => {
  const [isOpen, setIsOpen] = useState(false);
  const [isContentVisible, setIsContentVisible] = useState(false);
  const [animation] = useState(() => new Animated.Value(0));

  const setExpanded = (opens: boolean) => {
    // Each scroll event calls this again.
    if (opens === isOpen) return;
    setIsOpen(opens);
    setIsContentVisible(true);
    Animated.timing(animation, {
      toValue: opens ? 1 : 0,
      duration: getAnimationDuration(opens ? OPEN_DURATION_MS : CLOSE_DURATION_MS),
      easing: Easing.out(Easing.ease),
      // The native driver cannot animate a height.
      useNativeDriver: false,
    }).start(({ finished }) => finished && setIsContentVisible(opens));
  };
  const close = () => setExpanded(false);
  useBackToClose(isOpen, close);
  // The content also closes when the user scrolls the page below it, by touch or with a mouse
  // wheel.
  const scrolling = { onTouchMove: close, onWheel: close };

  // Close when the keyboard focus leaves the subheader: the next element is hidden below the open
  // content.
  const closeOnFocusLeave = (event: unknown) => hasFocusLeft(event) && close();

  const height = animation.interpolate({ inputRange: [0, 1], outputRange: [0, maxHeight] });
  const rotate = animation.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  const opacity = animation.interpolate({ inputRange: [0, 1], outputRange: [0, 0.4] });

  return (
    <>
      <View style={styles.placeholder} />
      <View onBlur={closeOnFocusLeave} style={[styles.container, isContentVisible && styles.open]}>
        <Touchable
          onPress={() => setExpanded(!isOpen)}
          aria-expanded={isOpen}
          style={[styles.bar, { backgroundColor }]}
        >
          <Text variant="figure" tone="inverse" maxFontSizeMultiplier={MAX_FONT_SCALE}>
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
        {isContentVisible && (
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
  placeholder: { height: SUBHEADER_HEIGHT },
  container: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    // Above the strip of travelers on the seats step, which has a z-index of 1.
    zIndex: 2,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.QV_BRAND_BLUE_WHITE,
  },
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
