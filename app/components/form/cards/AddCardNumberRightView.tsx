import { memo, useState } from 'react';
import { Animated, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import { useTransitionValue } from '#/components/page/motion/useTransitionValue';
import { colors, metrics } from '#/config/theme';
import { getPaymentMethodIconSource } from '#/models/profile/cardHelpers';

const SLIDE_DURATION_MS = 250;
/** The smallest phones need the room of the line for the last digits. */
const hasLine = metrics.width >= 360;
const WIDTH = hasLine ? 56 : 38;
const HEIGHT = metrics.getScaledRoundedValue(14);

/** The brand's picture, sliding in beside a card number as soon as its first digits tell the brand. */
const AddCardNumberRightViewView = ({ cardNumber = '' }: { cardNumber?: string }) => {
  const source = getPaymentMethodIconSource(cardNumber);
  const [shown, setShown] = useState<ImageSourcePropType | null>(source);
  if (source && source !== shown) {
    setShown(source);
  }
  const isOpen = useHasEnoughWidth() && Boolean(source);
  const width = useTransitionValue(isOpen ? WIDTH : 0, {
    duration: SLIDE_DURATION_MS,
    affectsLayout: true,
  });
  return (
    <Animated.View aria-hidden style={[styles.row, { width }]}>
      {shown && <Animated.Image resizeMode="contain" source={shown} style={styles.picture} />}
      {hasLine && <View style={styles.separator} />}
    </Animated.View>
  );
};

export const AddCardNumberRightView = memo(AddCardNumberRightViewView);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  picture: { width: 35, height: HEIGHT },
  separator: {
    width: StyleSheet.hairlineWidth,
    height: HEIGHT,
    marginHorizontal: 10,
    backgroundColor: colors.GREY_MEDIUM,
  },
});
