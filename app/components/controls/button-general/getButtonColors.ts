import type { ColorKey } from '#/config/theme';

export interface ButtonStyleProps {
  type?: 'solid' | 'outline';
  color?: ColorKey;
  borderColor?: ColorKey;
  textColor?: ColorKey;
  disabled?: boolean;
  /** A disabled button keeps its colors, but is slightly transparent. */
  disabledTransparency?: boolean;
  disabledWhiteBorder?: boolean;
  disabledLightBlueBorder?: boolean;
  /** Shows white border and label without a background, whether the button is disabled or not. */
  disabledBlueBG?: boolean;
}

interface ButtonColors {
  border: ColorKey;
  fill: ColorKey;
  label: ColorKey;
}

const getLabelColor = (fill: ColorKey): ColorKey => {
  if (fill === 'WHITE') return 'GREY';
  if (fill === 'QV_YELLOW') return 'QV_RED';
  return 'WHITE';
};

export const getButtonColors = (styleProps: ButtonStyleProps): ButtonColors => {
  const { type = 'solid', color = 'QV_RED', disabled, textColor } = styleProps;
  const isSolid = type === 'solid';

  let border = styleProps.borderColor ?? color;
  let fill: ColorKey = isSolid ? color : 'TRANSPARENT';
  let label = isSolid ? getLabelColor(color) : color;

  if (disabled && !styleProps.disabledTransparency) {
    border = 'GREY_LIGHT';
    fill = 'GREY_LIGHT';
    label = 'GREY';
  }
  if (textColor) label = textColor;
  if (disabled && styleProps.disabledWhiteBorder) {
    border = 'WHITE';
    fill = 'TRANSPARENT';
    label = 'WHITE';
  }
  if (disabled && styleProps.disabledLightBlueBorder) {
    border = 'QV_LIGHT_BLUE';
    fill = 'TRANSPARENT';
    label = 'QV_LIGHT_BLUE';
  }
  if (styleProps.disabledBlueBG) {
    border = 'WHITE';
    fill = 'TRANSPARENT';
    label = 'WHITE';
  }

  const keepsBorder =
    disabled && (styleProps.disabledWhiteBorder || styleProps.disabledLightBlueBorder);
  return { border: isSolid && !keepsBorder ? fill : border, fill, label };
};
