import type { CSSProperties, ReactEventHandler } from 'react';
import { type ImageProps, type ImageURISource, StyleSheet, View } from 'react-native';

type ResizeMode = NonNullable<ImageProps['resizeMode']>;

const fits: Record<ResizeMode, CSSProperties['objectFit']> = {
  center: 'scale-down',
  contain: 'contain',
  cover: 'cover',
  none: 'none',
  repeat: 'none',
  stretch: 'fill',
};

/** What has loaded before its screen is first shown told nobody. It tells once it gets its address again. */
const repeatLoadEvent = (picture: HTMLImageElement | null) => {
  if (picture?.complete) picture.setAttribute('src', picture.src);
};

/**
 * What `Image` is in browsers, see `metro.config.js`. The toolkit's own one is drawn three times until it shows, asks
 * for the same file in three ways and measures itself whenever the page changes.
 */
const Image = ({
  source,
  resizeMode = 'cover',
  accessibilityLabel,
  alt = accessibilityLabel ?? '',
  onLoad,
  onError,
  fadeDuration: _isNative,
  style,
  ...others
}: ImageProps) => {
  const { uri, width, height } = (source ?? {}) as ImageURISource;
  return (
    <View {...others} style={[styles.frame, { width, height }, style]}>
      {uri && (
        <img
          key={uri}
          ref={repeatLoadEvent}
          alt={alt}
          draggable={false}
          onError={(event) => {
            // Browsers draw a torn picture and its name. It is still read aloud.
            event.currentTarget.style.opacity = '0';
            (onError as ReactEventHandler | undefined)?.(event);
          }}
          onLoad={onLoad as ReactEventHandler | undefined}
          src={uri}
          style={{
            position: 'absolute',
            width: '100%',
            height: '100%',
            objectFit: fits[resizeMode],
          }}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });

export default Image;
