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
import { type ButtonLook, getButtonColors } from './getButtonColors';

type ButtonSize = 'big' | 'medium' | 'small';

interface ButtonGeneralProps extends ButtonLook {
  children: ReactNode;
  onPress?: () => unknown;
  size?: ButtonSize;
  /** Size of the label alone. */
  sizeText?: ButtonSize;
  /** A spinner takes the place of the label. Presses still arrive: set `disabled` to stop them. */
  isLoading?: boolean;
  /** That of the label, where none is named. */
  activityIndicatorColor?: ColorKey;
  icon?: GlyphName;
  iconRight?: GlyphName;
  iconColor?: ColorKey;
  iconSize?: number;
  iconLineHeight?: number;
  iconStyle?: StyleProp<ViewStyle>;
  /** Without a connection in `network` a press tells so instead of calling `onPress`. */
  requireInternet?: boolean;
  network?: { isConnected?: boolean };
  wrapText?: boolean;
  style?: StyleProp<ViewStyle>;
  styleButton?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
  onPressOpacity?: number;
  /** What a screen reader says where the label alone does not tell enough. */
  accessibilityLabel?: string;
  /** False where the keyboard comes to the same button elsewhere. */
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
const ignore = (): void => undefined;

/** The same button for where there may be no store. */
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
  ...look
}: ButtonGeneralProps) => {
  const { disabled = false, disabledTransparency = false } = look;
  const isOffline = requireInternet && !network?.isConnected;
  // A browser takes the keyboard away from what is disabled: who waits for an answer keeps their place.
  const isWaiting = disabled && isLoading;
  const press = isOffline ? showNoInternetMessage : onPress;
  const { border, fill, label } = getButtonColors({ ...look, disabled });
  const lineHeight = Number(labels[sizeText].lineHeight);
  const { paddingVertical } = paddings[size];

  const renderIcon = (name: GlyphName) => (
    <Icon name={name} color={iconColor} size={iconSize} lineHeight={iconLineHeight} />
  );

  // One view alone: a button beside it whose words need two lines makes it as tall without anything that grows, which
  // phones would give all the height there is.
  return (
    <Touchable
      background={Touchable.Ripple(null, true)}
      onPressOpacity={onPressOpacity}
      onPress={isWaiting ? ignore : press}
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

/** The rounded text button of nearly every screen. */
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
  /** The label can still be read. */
  faded: { opacity: 0.7 },
  label: {
    flexShrink: 1,
    textAlign: 'center',
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
  },
  leftIcon: { marginRight: scaled(15) },
  rightIcon: { marginLeft: scaled(5) },
});
