import { type ComponentProps, useState } from 'react';
import { Animated, type ImageProps, type ImageSourcePropType } from 'react-native';

import { images } from '#/config/theme/images';
import { useIsOnline } from '#/store/storeHooks';

interface AnimatedCachedImageProps {
  source?: ImageSourcePropType;
  /** May hold animated values, driven by the device or in script. */
  style?: ComponentProps<typeof Animated.Image>['style'];
  resizeMode?: ImageProps['resizeMode'];
  /** Called when something can be shown: the picture or, when it cannot be had, a plain sky. */
  onLoad?: () => void;
  accessibilityLabel?: string;
  /** Of the picture, for session recording. */
  fsClass?: string;
}

const getImageUri = (source?: ImageSourcePropType): unknown =>
  typeof source === 'object' && 'uri' in source ? source.uri : source;

/** A picture, mostly a remote one, that its user fades in when it has loaded. */
const AnimatedCachedImage = ({
  source,
  style,
  resizeMode = 'cover',
  onLoad,
  accessibilityLabel,
  fsClass,
}: AnimatedCachedImageProps) => {
  const address = getImageUri(source);
  const isOnline = useIsOnline();
  const [failure, setFailure] = useState<{ address: unknown; wasOnline: boolean }>();
  // What could not be had offline is worth another try online.
  const hasFailed =
    failure !== undefined && failure.address === address && (failure.wasOnline || !isOnline);

  return (
    <Animated.Image
      source={hasFailed ? images.NO_IMAGE : source}
      resizeMode={resizeMode}
      style={style}
      accessibilityLabel={accessibilityLabel}
      fsClass={fsClass}
      onLoad={() => onLoad?.()}
      onError={() => (hasFailed ? onLoad?.() : setFailure({ address, wasOnline: isOnline }))}
    />
  );
};

export default AnimatedCachedImage;
