/*
 * Turns a box and a drawing into an icon component. The define functions are called once for an
 * icon, and the components they return all render through renderIcon.
 */
import type { ReactNode } from 'react';
import Svg, { type SvgProps } from 'react-native-svg';

interface IconBox {
  width: number;
  height: number;
  viewBox?: string;
}

const NO_SHRINK = { flexShrink: 0 };

/**
 * The order of the spreads decides: the view box follows the box's size unless the box brings its
 * own, and the caller's props override both. An icon without a label is hidden from screen
 * readers.
 */
const renderIcon = (box: IconBox, props: SvgProps, drawing: ReactNode) => (
  <Svg
    aria-hidden={!props.accessibilityLabel}
    viewBox={`0 0 ${box.width} ${box.height}`}
    {...box}
    fill="none"
    {...props}
    style={[NO_SHRINK, props.style]}
  >
    {drawing}
  </Svg>
);

export const defineIcon = (box: IconBox, drawing: ReactNode) => {
  const DrawnIcon = (props: SvgProps) => renderIcon(box, props, drawing);
  return DrawnIcon;
};

interface ColoredIconProps extends Omit<SvgProps, 'color'> {
  /** A color value, not a key of `colors`. */
  color?: string;
}

export const defineColoredIcon = (
  box: IconBox,
  defaultColor: string,
  renderDrawing: (color: string) => ReactNode,
) => {
  const PaintedIcon = ({ color = defaultColor, ...props }: ColoredIconProps) =>
    renderIcon(box, props, renderDrawing(color));
  return PaintedIcon;
};
