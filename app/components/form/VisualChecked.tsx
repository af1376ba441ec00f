/*
 * Draws a checkbox or radio button from its props alone, without any state. The box gets its
 * colours from getBoxStyle and, when checked, holds a Mark; with onPress, the whole is wrapped in
 * a touchable control, and without it only the drawing is returned.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { getHitSlop } from '#/components/controls/touchable/getHitSlop';
import { colors, metrics } from '#/config/theme';
import { getErrorAccessibilityProps } from './text/getErrorAccessibilityProps';

interface Props {
  checked?: boolean | 'mixed';
  disabled?: boolean;
  onPress?: () => void;
  width?: number;
  height?: number;
  borderColor?: string;
  borderWidth?: number;
  color?: 'blue' | 'green';
  radio?: boolean;
  square?: boolean;
  style?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  errorId?: string;
}

const DEFAULT_SIZE = 25;
const CHECK_SIZE = 9 * metrics.scaleCoefficient;

const fills = { blue: colors.QV_LIGHT_BLUE, green: colors.QV_GREEN };

/**
 * Later spreads win. The border props therefore apply to an unchecked box, while a checked one
 * takes the fill colour as its border, even when disabled. An unchecked radio button is always
 * given the medium grey border, whatever borderColor says.
 */
const getBoxStyle = ({ checked, disabled, color = 'blue', radio, ...props }: Props) => {
  const fill = fills[color];
  const emptyBorder = colors[color === 'blue' ? 'QV_BRAND_BLUE' : 'GREY_MEDIUM'];
  const baseStyle = {
    borderColor: props.borderColor ?? (disabled ? colors.GREY_LIGHT : emptyBorder),
    borderWidth: props.borderWidth ?? StyleSheet.hairlineWidth,
    ...(props.square && { borderRadius: 4 * metrics.scaleCoefficient }),
    backgroundColor: disabled ? colors.GREY_BACKGROUND_10 : colors.TRANSPARENT,
  };
  if (radio) {
    return checked
      ? { ...baseStyle, borderColor: fill, borderWidth: 2 * metrics.scaleCoefficient }
      : { ...baseStyle, borderColor: colors.GREY_MEDIUM };
  }
  return checked ? { ...baseStyle, borderColor: fill, backgroundColor: fill } : baseStyle;
};

/**
 * Tests for 'mixed' first, so a radio button in that state shows the dash too. The size is the
 * scaled box width: at a scale of 1 and the default of 25, the dash is 12.5 wide and the radio dot
 * 15. The style prop reaches only the check icon.
 */
const Mark = ({ checked, radio, color = 'blue', size, style }: Props & { size: number }) => {
  if (checked === 'mixed') return <View style={[styles.dash, { width: size * 0.5 }]} />;
  return radio ? (
    <View
      style={{
        width: size * 0.6,
        height: size * 0.6,
        borderRadius: size,
        backgroundColor: fills[color],
      }}
    />
  ) : (
    <Icon name="CHECK" color="WHITE" size={CHECK_SIZE} lineHeight={CHECK_SIZE} style={style} />
  );
};

const VisualCheckedView = (props: Props) => {
  const { checked = false, disabled = false, radio = false, onPress } = props;
  const width = (props.width ?? DEFAULT_SIZE) * metrics.scaleCoefficient;
  const height = (props.height ?? DEFAULT_SIZE) * metrics.scaleCoefficient;
  const box = (
    <View style={[styles.box, { width, height }, getBoxStyle(props)]}>
      {checked && <Mark {...props} size={width} />}
    </View>
  );
  // Without onPress the box has no role, label or checked state, so the element around it has to
  // supply them for screen readers.
  return onPress ? (
    <Touchable
      {...getErrorAccessibilityProps(props.errorId)}
      accessibilityLabel={props.accessibilityLabel}
      aria-checked={checked}
      disabled={disabled}
      hitSlop={getHitSlop(height, width)}
      onPress={onPress}
      role={radio ? 'radio' : 'checkbox'}
    >
      {box}
    </Touchable>
  ) : (
    box
  );
};

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25 * metrics.scaleCoefficient,
  },
  dash: { height: 2, borderRadius: 1, backgroundColor: colors.WHITE },
});

/**
 * The memo compares props shallowly, so an inline onPress or style makes it render again each
 * time.
 */
export const VisualChecked = memo(VisualCheckedView);
