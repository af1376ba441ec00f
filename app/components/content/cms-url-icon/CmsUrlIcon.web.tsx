import { Image } from 'react-native';

import type { CmsUrlIconProps } from './CmsUrlIconProps';

/** A small picture whose address the content service gives. As a picture, a drawing runs no scripts. */
const CmsUrlIcon = ({ url, size = 20 }: CmsUrlIconProps) => (
  <Image source={{ uri: url }} resizeMode="contain" style={{ width: size, height: size }} />
);

export default CmsUrlIcon;
