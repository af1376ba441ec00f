import { Image } from 'react-native';

import type { CmsUrlIconProps } from './CmsUrlIconProps';

/** A small picture whose address the content service gives. As a picture, a drawing runs no scripts. */
const CmsUrlIcon = ({ url, alt, size = 20, width = size, height = size }: CmsUrlIconProps) => (
  <Image
    source={{ uri: url }}
    accessibilityLabel={alt}
    resizeMode="contain"
    style={{ width, height }}
  />
);

export default CmsUrlIcon;
