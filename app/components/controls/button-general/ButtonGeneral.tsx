import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useSelector } from 'react-redux';

import { variants } from '#/components/text';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import {
  type ColorKey,
  colors,
  fonts,
  type GlyphName,
  MAX_FONT_SCALE,
  metrics,
} from '#/config/theme';
import type { RootState } from '#/reducers/rootReducer';

import Icon from '../icon/Icon';
import Touchable from '../touchable/Touchable';
import { getHitSlop } from '../touchable/getHitSlop';
import { memoExceptOnPress } from '../touchable/memoExceptOnPress';
import { type ButtonStyleProps, getButtonColors } from './getButtonColors';

type ButtonSize = 'big' | 'medium' | 'small';

interface ButtonGeneralProps extends ButtonStyleProps {
  children: ReactNode;
  onPress?: () => unknown;
  size?: ButtonSize;
  sizeText?: ButtonSize;
  /**
   * Shows a spinner instead of the label. Presses still call `onPress`, unless `disabled` is set.
   */
  isLoading?: boolean;
  activityIndicatorColor?: ColorKey;
  icon?: GlyphName;
  iconRight?: GlyphName;
  iconColor?: ColorKey;
  iconSize?: number;
  iconLineHeight?: number;
  iconStyle?: StyleProp<ViewStyle>;
  /**
   * If `network` has no connection, a press shows an offline message instead of calling `onPress`.
   */
  requireInternet?: boolean;
  network?: { isConnected?: boolean };
  wrapText?: boolean;
  style?: StyleProp<ViewStyle>;
  styleButton?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
  onPressOpacity?: number;
  accessibilityLabel?: string;
  /** False if the keyboard can reach the same button elsewhere. */
  focusable?: false;
  testID?: string;
}

const scaled = metrics.scale;

const paddings: Record<ButtonSize, ViewStyle> = {
  small: { paddingVertical: scaled(7), paddingHorizontal: scaled(25) },
  medium: { paddingVertical: scaled(11), paddingHorizontal: scaled(13) },
  big: { paddingVertical: scaled(14), paddingHorizontal: scaled(15) },
};
const labels = { small: variants.caption, medium: variants.strong, big: variants.title };

const warnOfMissingPress = (): void => console.warn('NO PRESS ASSIGNED TO THIS BUTTON');
const noop = (): void => undefined;

/** The button without a connection to the store, for places where there may be none. */
export const BareButtonGeneral = ({
  children,
  onPress = warnOfMissingPress,
  size = 'medium',
  sizeText = size,
  isLoading = false,
  activityIndicatorColor,
  icon,
  iconRight,
  iconColor = 'GREY',
  iconSize = 15,
  iconLineHeight = 15,
  iconStyle = styles.leftIcon,
  requireInternet = false,
  network,
  wrapText = false,
  style,
  styleButton,
  styleText,
  onPressOpacity,
  accessibilityLabel,
  focusable,
  testID,
  ...styleProps
}: ButtonGeneralProps) => {
  const { disabled = false, disabledTransparency = false } = styleProps;
  const isOffline = requireInternet && !network?.isConnected;
  // Browsers take the focus from a disabled button. A loading button therefore stays enabled, and
  // ignores presses.
  const isWaiting = disabled && isLoading;
  const press = isOffline ? showNoInternetMessage : onPress;
  const { border, fill, label } = getButtonColors({ ...styleProps, disabled });
  const lineHeight = Number(labels[sizeText].lineHeight);
  const { paddingVertical } = paddings[size];

  const renderIcon = (name: GlyphName) => (
    <Icon name={name} color={iconColor} size={iconSize} lineHeight={iconLineHeight} />
  );

  // A single view can be stretched to the height of a taller button beside it. Phones would give a
  // growing child all the height of the screen.
  return (
    <Touchable
      background={Touchable.Ripple(null, true)}
      onPressOpacity={onPressOpacity}
      onPress={isWaiting ? noop : press}
      disabled={disabled && !isWaiting}
      aria-busy={isLoading}
      accessibilityLabel={
        accessibilityLabel ?? (isLoading && typeof children === 'string' ? children : undefined)
      }
      {...(focusable === false && { focusable })}
      testID={testID}
      hitSlop={getHitSlop(lineHeight + 2 * Number(paddingVertical))}
      style={[
        styles.button,
        paddings[size],
        { backgroundColor: colors[fill], borderColor: colors[border] },
        wrapText && styles.wrapping,
        styleButton,
        style,
        disabled && disabledTransparency && styles.faded,
      ]}
    >
      {icon && <View style={iconStyle}>{renderIcon(icon)}</View>}
      {isLoading ? (
        <ActivityIndicator
          aria-hidden
          color={colors[activityIndicatorColor ?? label]}
          style={{ height: lineHeight }}
        />
      ) : (
        <Text
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          style={[labels[sizeText], styles.label, { color: colors[label] }, styleText]}
        >
          {children}
        </Text>
      )}
      {iconRight && <View style={styles.rightIcon}>{renderIcon(iconRight)}</View>}
    </Touchable>
  );
};

export const ButtonGeneral = memoExceptOnPress((props: Omit<ButtonGeneralProps, 'network'>) => {
  const network = useSelector((state: Partial<RootState>) => state.network);
  return <BareButtonGeneral {...props} network={network} />;
});

const styles = StyleSheet.create({
  wrapping: { flexWrap: 'wrap' },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 50,
  },
  faded: { opacity: 0.7 },
  label: {
    flexShrink: 1,
    textAlign: 'center',
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
  },
  leftIcon: { marginRight: scaled(15) },
  rightIcon: { marginLeft: scaled(5) },
});
