/*
 * Leaves it to the platform to shrink the text until it fits. `width` and the font size follow
 * `style`, so they override it.
 */
import { Text } from 'react-native';

import { type AutoFitTextProps, MIN_FONT_SCALE } from './AutoFitTextProps';

const AutoFitText = ({
  children,
  width,
  defaultFontSize,
  numberOfLines = 1,
  style,
}: AutoFitTextProps) => (
  <Text
    adjustsFontSizeToFit
    minimumFontScale={MIN_FONT_SCALE}
    numberOfLines={numberOfLines}
    style={[style, { width, fontSize: defaultFontSize }]}
  >
    {children}
  </Text>
);

export default AutoFitText;
