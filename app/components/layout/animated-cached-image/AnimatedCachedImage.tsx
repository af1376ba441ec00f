/*
 * Shows an image, or a placeholder if it cannot be loaded. A failure is stored with its address
 * and connection state, and each render works out from these whether it still counts, so nothing
 * has to be reset.
 */
import { type ComponentProps, useState } from 'react';
import { Animated, type ImageProps, type ImageSourcePropType } from 'react-native';

import { images } from '#/config/theme/images';
import { useIsOnline } from '#/store/storeHooks';

interface AnimatedCachedImageProps {
  source?: ImageSourcePropType;
  style?: ComponentProps<typeof Animated.Image>['style'];
  resizeMode?: ImageProps['resizeMode'];
  /**
   * Also called when the placeholder loads or fails in turn, so that a caller waiting for it is
   * not held up. The first failure does not call it.
   */
  onLoad?: () => void;
  fsClass?: string;
}

/**
 * Callers may pass a new `{ uri }` object on each render, so the address is compared instead of
 * the object.
 */
const getImageUri = (source?: ImageSourcePropType): unknown =>
  typeof source === 'object' && 'uri' in source ? source.uri : source;

const AnimatedCachedImage = ({
  source,
  style,
  resizeMode = 'cover',
  onLoad,
  fsClass,
}: AnimatedCachedImageProps) => {
  const address = getImageUri(source);
  const isOnline = useIsOnline();
  const [failure, setFailure] = useState<{ address: unknown; wasOnline: boolean }>();
  // A failure online counts until the address changes. One offline counts only until the device is
  // online again, which brings the source back for another try.
  const hasFailed =
    failure !== undefined && failure.address === address && (failure.wasOnline || !isOnline);

  return (
    <Animated.Image
      source={hasFailed ? images.NO_IMAGE : source}
      resizeMode={resizeMode}
      style={style}
      fsClass={fsClass}
      onLoad={() => onLoad?.()}
      onError={() => (hasFailed ? onLoad?.() : setFailure({ address, wasOnline: isOnline }))}
    />
  );
};

export default AnimatedCachedImage;
