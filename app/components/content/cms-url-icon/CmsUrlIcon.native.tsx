import { useEffect, useState } from 'react';
import { Image, View } from 'react-native';
import { SvgXml } from 'react-native-svg';

import { requestContent } from '#/services/content/cmsRequest';
import { getContentImageSource } from '#/services/content/imageUrls';

import type { CmsUrlIconProps } from './CmsUrlIconProps';

/** Loads the SVG with the headers of content requests, which `SvgUri` would not send. */
const RemoteSvg = ({ url, width, height }: Required<Omit<CmsUrlIconProps, 'alt' | 'size'>>) => {
  const [xml, setXml] = useState<string | null>(null);
  useEffect(() => {
    let isCurrent = true;
    requestContent(url).then(
      ({ text }) => isCurrent && setXml(text),
      () => undefined,
    );
    return () => {
      isCurrent = false;
    };
  }, [url]);
  return <SvgXml xml={xml} width={width} height={height} />;
};

const CmsUrlIcon = ({ url, alt, size = 20, width = size, height = size }: CmsUrlIconProps) => (
  <View accessible={Boolean(alt)} role={alt ? 'img' : undefined} accessibilityLabel={alt}>
    {url.includes('.svg') ? (
      <RemoteSvg url={url} width={width} height={height} />
    ) : (
      <Image source={getContentImageSource(url)} resizeMode="contain" style={{ width, height }} />
    )}
  </View>
);

export default CmsUrlIcon;
