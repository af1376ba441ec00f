import { memo } from 'react';
import {
  type DimensionValue,
  StyleSheet,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';

import { Text } from '#/components/text';
import { type ColorKey, colors, type GlyphName, metrics } from '#/config/theme';

import Icon from '../icon/Icon';
import { getGlyphLabel } from '../icon/glyphLabels';
import Touchable from '../touchable/Touchable';
import { getHitSlop } from '../touchable/getHitSlop';

interface ButtonIconProps {
  icon: GlyphName;
  color?: ColorKey;
  text?: string;
  onPress?: (() => unknown) | null;
  fontSize?: number;
  lineHeight?: number;
  width?: DimensionValue;
  height?: DimensionValue;
  touchablePadding?: number;
  textWidth?: number;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  accessibilityLabel?: string;
  testID?: string;
}

const { getScaledRoundedValue, scaleCoefficient } = metrics;

const ButtonIcon = ({
  icon,
  color = 'WHITE',
  text,
  onPress,
  fontSize = 24 * scaleCoefficient,
  lineHeight = getScaledRoundedValue(28),
  width = 25 * scaleCoefficient,
  height = 25 * scaleCoefficient,
  touchablePadding,
  textWidth = 50 * scaleCoefficient,
  style,
  disabled = false,
  accessibilityLabel,
  testID,
}: ButtonIconProps) => {
  const padding = 2 * (touchablePadding ?? 0);
  const toPoints = (length: DimensionValue) => (typeof length === 'number' ? length : lineHeight);

  return (
    <View style={[styles.column, style]}>
      <Touchable
        onPress={onPress}
        disabled={disabled}
        accessibilityLabel={accessibilityLabel ?? text ?? getGlyphLabel(icon)}
        testID={testID}
        hitSlop={getHitSlop(toPoints(height) + padding, toPoints(width) + padding)}
        style={touchablePadding !== undefined && { padding: touchablePadding }}
      >
        <View style={styles.column}>
          <View style={[styles.glyphBox, { width, height }]}>
            <Icon name={icon} color={color} size={fontSize} lineHeight={lineHeight} />
          </View>
          {text ? (
            <Text variant="caption" center color={colors[color]} style={{ width: textWidth }}>
              {text}
            </Text>
          ) : null}
        </View>
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  column: { alignItems: 'center', justifyContent: 'center' },
  glyphBox: { alignItems: 'center', justifyContent: 'center' },
});

export default memo(ButtonIcon);
