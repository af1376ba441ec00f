import { Image } from 'react-native';

import type { CmsUrlIconProps } from './CmsUrlIconProps';

/** An SVG in an image element cannot run scripts. */
const CmsUrlIcon = ({ url, alt, size = 20, width = size, height = size }: CmsUrlIconProps) => (
  <Image
    source={{ uri: url }}
    accessibilityLabel={alt}
    resizeMode="contain"
    style={{ width, height }}
  />
);

export default CmsUrlIcon;
