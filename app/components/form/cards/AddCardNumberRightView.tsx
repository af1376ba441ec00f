/*
 * Slides the logo of the card's brand into view beside the number while it is typed, and out again
 * when the brand is no longer known.
 */
import { memo, useState } from 'react';
import { Animated, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import { useTransitionValue } from '#/components/page/motion/useTransitionValue';
import { colors, metrics } from '#/config/theme';
import { getPaymentMethodIconSource } from '#/models/profile/cardHelpers';

const SLIDE_DURATION_MS = 250;
/** On the smallest phones, the last digits of the card number need this space. */
const hasSeparator = metrics.width >= 360;
/**
 * 56 holds the logo of 35, two margins of 10 and the hairline; without the separator, 38 leaves 3
 * beside the logo.
 */
const WIDTH = hasSeparator ? 56 : 38;
const HEIGHT = metrics.getScaledRoundedValue(14);

const AddCardNumberRightViewView = ({ cardNumber = '' }: { cardNumber?: string }) => {
  const source = getPaymentMethodIconSource(cardNumber);
  const [lastSource, setLastSource] = useState<ImageSourcePropType | null>(source);
  // Keeps the last known logo, so that it stays visible while the view slides shut. Setting state
  // during rendering is fine only because the condition turns false at once; that needs the same
  // source object for the same brand, or it would loop.
  if (source && source !== lastSource) {
    setLastSource(source);
  }
  // The hook has to stay on the left of &&, as hooks must run in every render.
  const isOpen = useHasEnoughWidth() && Boolean(source);
  const width = useTransitionValue(isOpen ? WIDTH : 0, {
    duration: SLIDE_DURATION_MS,
    affectsLayout: true,
  });
  return (
    <Animated.View aria-hidden style={[styles.row, { width }]}>
      {lastSource && (
        <Animated.Image resizeMode="contain" source={lastSource} style={styles.logo} />
      )}
      {hasSeparator && <View style={styles.separator} />}
    </Animated.View>
  );
};

export const AddCardNumberRightView = memo(AddCardNumberRightViewView);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  logo: { width: 35, height: HEIGHT },
  separator: {
    width: StyleSheet.hairlineWidth,
    height: HEIGHT,
    marginHorizontal: 10,
    backgroundColor: colors.GREY_MEDIUM,
  },
});
