import { useEffect, useState } from 'react';
import { Image, View } from 'react-native';
import { SvgXml } from 'react-native-svg';

import { requestContent } from '#/services/content/cmsRequest';
import { getContentImageSource } from '#/services/content/imageUrls';

import type { CmsUrlIconProps } from './CmsUrlIconProps';

/** Fetched as any other content is: a drawing's own request would not say who asks. */
const RemoteSvg = ({ url, width, height }: Required<Omit<CmsUrlIconProps, 'alt' | 'size'>>) => {
  const [xml, setXml] = useState<string | null>(null);
  useEffect(() => {
    let isWanted = true;
    requestContent(url).then(
      ({ text }) => isWanted && setXml(text),
      () => undefined,
    );
    return () => {
      isWanted = false;
    };
  }, [url]);
  return <SvgXml xml={xml} width={width} height={height} />;
};

/** A small picture whose address the content service gives. */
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
