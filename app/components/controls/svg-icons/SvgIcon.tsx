import type { ReactNode } from 'react';
import Svg, { type SvgProps } from 'react-native-svg';

interface IconBox {
  width: number;
  height: number;
  viewBox?: string;
}

/** Beside a long text, too. */
const NO_SHRINK = { flexShrink: 0 };

/** Without a name it is silent. */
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

/** An icon that draws into a box of its own; a size, style or view box given to it replaces that. */
export const defineIcon = (box: IconBox, drawing: ReactNode) => {
  const DrawnIcon = (props: SvgProps) => renderIcon(box, props, drawing);
  return DrawnIcon;
};

interface ColoredIconProps extends Omit<SvgProps, 'color'> {
  /** A colour value. */
  color?: string;
}

/** The same for an icon in one colour that its user chooses. */
export const defineColoredIcon = (
  box: IconBox,
  defaultColor: string,
  draw: (color: string) => ReactNode,
) => {
  const PaintedIcon = ({ color = defaultColor, ...props }: ColoredIconProps) =>
    renderIcon(box, props, draw(color));
  return PaintedIcon;
};
