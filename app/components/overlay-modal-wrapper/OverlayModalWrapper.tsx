/*
 * Lays a card over the screen, with an optional header, the caller's content and a cross. It keeps
 * no state: the cross and the dimmed ground only call `onPress`, and the card stays until the
 * caller changes `visible`. The header and the content scroll together, while the cross lies above
 * the scroll view and stays in its place.
 */
import { memo, type ReactNode } from 'react';
import {
  type DimensionValue,
  Image,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { type ColorKey, colors, fonts, type IconName, images, metrics } from '#/config/theme';

import { ButtonIcon } from '../button-icon';
import { Card } from '../card';
import { IconRound } from '../icon-round';
import { OverlayFrame } from '../overlay/OverlayFrame';

export interface OverlayModalWrapperProps {
  /** Owned by the screen, which clears it to close the overlay. */
  visible: boolean;
  children?: ReactNode;
  /**
   * Drawn inside a `Text` with the role of a heading. Without it the whole header is left out,
   * including the warning picture.
   */
  title?: ReactNode;
  /** Drawn beside the title; without a title there is no icon either. */
  icon?: IconName;
  iconColor?: ColorKey;
  iconSize?: number;
  /**
   * If false, only the cross is gone; a press on the dimmed ground still calls `onPress`.
   */
  showClose?: boolean;
  /** The cross or the dimmed ground was pressed. */
  onPress?: () => void;
  /**
   * Applied last, so it overrides the usual look of the title, including its padding.
   */
  styleTitle?: StyleProp<TextStyle>;
  /**
   * Applies to the frame of the warning picture as well as to that of the icon.
   */
  styleIcon?: StyleProp<ViewStyle>;
  /**
   * By default 20 less than `metrics.width`, which leaves 10 on both sides if the card is
   * centered.
   */
  cardWidth?: DimensionValue;
  /** 1 adds the warning picture to the header; any number but 0 puts the card at the bottom. */
  count?: number;
}

/**
 * Given to the frame as `onRequestClose`, so a request to close that is not a press on the ground
 * or the cross has no effect.
 */
const ignore = (): void => undefined;

type HeaderProps = Pick<
  OverlayModalWrapperProps,
  'title' | 'icon' | 'iconColor' | 'iconSize' | 'showClose' | 'styleTitle' | 'styleIcon' | 'count'
>;

/**
 * The icon and the warning picture do not exclude each other: with an `icon` and a `count` of 1,
 * both are placed before the title. With a `count` of 2 there is no picture, though the card is
 * still at the bottom.
 */
const Header = (props: HeaderProps) => {
  const { title, icon, iconColor, iconSize, showClose, styleTitle, styleIcon, count } = props;
  return (
    <View style={[styles.header, !showClose && styles.headerWithoutClose]}>
      {icon && (
        <View style={[styles.headerIcon, styleIcon]}>
          <IconRound icon={icon} color={iconColor} iconSize={iconSize} size={45} />
        </View>
      )}
      {count === 1 && (
        <View style={[styles.headerIcon, styleIcon]}>
          <Image source={images.CARDS_WARNING} style={styles.picture} />
        </View>
      )}
      <Text role="heading" style={[styles.title, !icon && styles.titleAlone, styleTitle]}>
        {title}
      </Text>
    </View>
  );
};

/** A card over a dimmed screen, which a screen shows on top of itself without navigating. */
const OverlayModalWrapper = ({
  visible,
  children,
  title,
  icon,
  iconColor = 'QV_BRAND_BLUE',
  iconSize = 40,
  showClose = true,
  onPress,
  styleTitle,
  styleIcon,
  cardWidth = metrics.width - 20,
  count = 0,
}: OverlayModalWrapperProps) => (
  <OverlayFrame
    visible={visible}
    backdropColor="rgba(52, 52, 52, 0.5)"
    onBackdropPress={onPress}
    onRequestClose={ignore}
    isAtBottom={count !== 0}
  >
    <Card padding={0} style={[styles.card, { width: cardWidth }]}>
      <ScrollView bounces={false} style={styles.content}>
        {title ? (
          <Header
            {...{ title, icon, iconColor, iconSize, showClose, styleTitle, styleIcon, count }}
          />
        ) : null}
        {children}
      </ScrollView>
      {showClose && (
        <ButtonIcon
          icon="CROSS"
          color="QV_BRAND_BLUE"
          touchablePadding={12}
          fontSize={17}
          lineHeight={17}
          style={styles.close}
          onPress={onPress}
        />
      )}
    </Card>
  </OverlayFrame>
);

const { getScaledRoundedValue, scaleCoefficient } = metrics;

/**
 * The right padding of `header` keeps the title clear of the cross, which is positioned over it;
 * `headerWithoutClose` gives most of that room back. `content` does not grow, so a short card is
 * only as high as its content, and `maxHeight` makes a long one scroll instead of leaving the
 * screen.
 */
const styles = StyleSheet.create({
  card: { maxHeight: '100%', overflow: 'hidden' },
  content: { flexGrow: 0 },
  close: {
    position: 'absolute',
    top: 5 * scaleCoefficient,
    right: 5 * scaleCoefficient,
    zIndex: 99,
  },
  header: {
    flexDirection: 'row',
    justifyContent: 'center',
    paddingVertical: 15 * scaleCoefficient,
    paddingLeft: 15 * scaleCoefficient,
    paddingRight: 60 * scaleCoefficient,
  },
  headerWithoutClose: { paddingRight: 20 * scaleCoefficient },
  headerIcon: {
    alignSelf: 'flex-start',
    marginTop: 5 * scaleCoefficient,
    marginRight: 15 * scaleCoefficient,
  },
  picture: { width: 55, height: 55 },
  title: {
    flex: 1,
    alignSelf: 'center',
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: 18 * scaleCoefficient,
    lineHeight: getScaledRoundedValue(25),
    paddingVertical: 4 * scaleCoefficient,
    marginTop: 4 * scaleCoefficient,
  },
  titleAlone: { paddingVertical: 8 * scaleCoefficient },
});

/**
 * Children written as JSX are new elements whenever the caller renders, so `memo` skips a render
 * only if the caller keeps them and `onPress` the same.
 */
export default memo(OverlayModalWrapper);
