import { Image } from 'react-native';
import { SvgUri } from 'react-native-svg';

import { contentPicture } from '#/services/content/pictureAddresses';

import type { CmsUrlIconProps } from './CmsUrlIconProps';

/** A small picture whose address the content service gives. */
const CmsUrlIcon = ({ url, size = 20 }: CmsUrlIconProps) =>
  url.endsWith('svg') ? (
    <SvgUri uri={url} width={size} height={size} />
  ) : (
    <Image source={contentPicture(url)} style={{ width: size, height: size }} />
  );

export default CmsUrlIcon;
