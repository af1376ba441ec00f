import { Animated, Image, Pressable, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { useTransitionValue } from '#/components/page/motion/useTransitionValue';
import { LiveRegion, Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import { useBackPress } from '#/platform/navigation';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    TOOLTIP_OVERLAY: {
      text: string;
      /** 'TOP' places the tooltip below `positionYOffset`, 'BOTTOM' above it. */
      position?: 'TOP' | 'BOTTOM';
      positionYOffset?: number;
      showArrow?: boolean;
      arrowXOffset?: number;
    };
  }
}

const { getScaledRoundedValue: scaled } = metrics;

const CLOSE_ICON_SIZE = scaled(14);
const DEFAULT_Y_OFFSET = metrics.statusBarHeight + scaled(15);
const TRIANGLE = { width: scaled(20), height: scaled(10) };

const TOP_EDGE = metrics.statusBarHeight + 8;

const Spacer = ({ height }: { height: number }) => (
  <View pointerEvents="none" style={{ height: Math.max(0, height), flexShrink: 1 }} />
);

const TooltipOverlay = ({
  componentId,
  text,
  position = 'BOTTOM',
  positionYOffset = DEFAULT_Y_OFFSET,
  showArrow = false,
  arrowXOffset = 0,
}: PropsOf<'TOOLTIP_OVERLAY'>) => {
  const t = useTranslations();
  const progress = useTransitionValue(1, { from: 0, duration: 350 });
  const close = () => void NavigationService.dismissOverlay(componentId);
  useBackPress(() => {
    close();
    return true;
  });

  const isBelow = position === 'TOP';
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-20, 0] });
  return (
    <View style={styles.window}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.background, { opacity: progress }]}>
        <Pressable
          style={StyleSheet.absoluteFill}
          accessible={false}
          tabIndex={-1}
          onPress={close}
          testID="TOOLTIP_GROUND"
        />
      </Animated.View>
      <View pointerEvents="box-none" style={[styles.column, !isBelow && styles.fromBelow]}>
        {isBelow && <Spacer height={positionYOffset - TOP_EDGE} />}
        <Animated.View style={{ opacity: progress, transform: [{ translateY }] }}>
          <LiveRegion role="alert" message={text} style={styles.box}>
            <Image
              accessible={false}
              source={images.BOOKING_SEATS_MODAL_BG}
              resizeMode="stretch"
              style={styles.image}
            />
            <Text tone="inverse" style={styles.text}>
              {text}
            </Text>
            <Pressable
              role="button"
              aria-label={t('NATIVE_BUTTON_CLOSE')}
              style={styles.cross}
              hitSlop={4}
              onPress={close}
            >
              <Icon
                name="CROSS"
                color="WHITE"
                size={CLOSE_ICON_SIZE}
                lineHeight={CLOSE_ICON_SIZE}
              />
            </Pressable>
          </LiveRegion>
          {showArrow && (
            <View testID="TOOLTIP_ARROW" style={[styles.triangle, { marginLeft: arrowXOffset }]} />
          )}
        </Animated.View>
        {!isBelow && <Spacer height={metrics.height - positionYOffset} />}
      </View>
    </View>
  );
};

export default TooltipOverlay;

const styles = StyleSheet.create({
  window: { flex: 1 },
  background: { backgroundColor: colors.BLACK_60_ALPHA },
  column: { flex: 1, paddingTop: TOP_EDGE, paddingHorizontal: metrics.padding },
  fromBelow: { justifyContent: 'flex-end' },
  box: {
    minHeight: scaled(50),
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: scaled(8),
    backgroundColor: colors.QV_DARK_BLUE_SEATS,
  },
  image: {
    ...StyleSheet.absoluteFill,
    width: '100%',
    height: '100%',
    transform: [{ rotate: '180deg' }],
  },
  text: { padding: scaled(20), paddingRight: scaled(40) },
  cross: {
    position: 'absolute',
    top: scaled(5),
    right: scaled(5),
    width: scaled(40),
    height: scaled(40),
    alignItems: 'center',
    justifyContent: 'center',
  },
  triangle: {
    width: 0,
    height: 0,
    marginTop: -scaled(1),
    marginHorizontal: scaled(8),
    borderLeftWidth: TRIANGLE.width / 2,
    borderRightWidth: TRIANGLE.width / 2,
    borderTopWidth: TRIANGLE.height,
    borderLeftColor: colors.TRANSPARENT,
    borderRightColor: colors.TRANSPARENT,
    borderTopColor: colors.QV_DARK_BLUE_SEATS,
  },
});
