import type { CSSProperties, ReactEventHandler } from 'react';
import { type ImageProps, type ImageURISource, StyleSheet, View } from 'react-native';

type ResizeMode = NonNullable<ImageProps['resizeMode']>;

const objectFits: Record<ResizeMode, CSSProperties['objectFit']> = {
  center: 'scale-down',
  contain: 'contain',
  cover: 'cover',
  none: 'none',
  repeat: 'none',
  stretch: 'fill',
};

/**
 * An image that finishes loading before its screen is first shown does not call `onLoad`. Setting
 * its `src` again repeats the event.
 */
const repeatLoadEvent = (image: HTMLImageElement | null) => {
  if (image?.complete) image.setAttribute('src', image.src);
};

/**
 * Replaces React Native's `Image` in browsers, see `metro.config.js`. The one of react-native-web
 * renders three times before it appears, requests the same file in three ways, and measures itself
 * after every layout change.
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
            // Hide the browser's broken-image icon. Screen readers still read the alternative text.
            event.currentTarget.style.opacity = '0';
            (onError as ReactEventHandler | undefined)?.(event);
          }}
          onLoad={onLoad as ReactEventHandler | undefined}
          src={uri}
          style={{
            position: 'absolute',
            width: '100%',
            height: '100%',
            objectFit: objectFits[resizeMode],
          }}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });

export default Image;
