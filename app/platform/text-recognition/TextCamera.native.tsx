import { CameraView } from 'expo-camera';
import { File } from 'expo-file-system';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { useEffectEvent } from '#/platform/useEffectEvent';

import type { TextCameraView } from '.';
import { pause } from './pause';
import { recognizer } from './recognizer';

/**
 * Wide enough for the 44 characters in a passport's line. By default, phones take the largest image
 * that their camera can.
 */
const IMAGE_SIZE = '1920x1080';

export const TextCamera: TextCameraView = ({ isReading, onTexts }) => {
  const camera = useRef<CameraView>(null);

  const readImage = useEffectEvent(async () => {
    const image = await camera.current?.takePictureAsync({ quality: 0.6, shutterSound: false });
    if (!image || !recognizer) return;
    try {
      const { blocks } = await recognizer.recognizeText(image.uri);
      // Lines rather than blocks, because all text is one block on iOS.
      const lines = blocks.flatMap((block) => block.lines);
      const texts = lines.map(({ text, boundingBox }) => ({ text, cornerPoints: [boundingBox] }));
      onTexts(texts, image);
    } finally {
      new File(image.uri).delete();
    }
  });

  useEffect(() => {
    let isActive = isReading;
    void (async () => {
      while (isActive) {
        await pause();
        if (isActive) await readImage().catch(() => undefined);
      }
    })();
    return () => {
      isActive = false;
    };
  }, [isReading]);

  return (
    <CameraView
      ref={camera}
      active
      facing="back"
      animateShutter={false}
      pictureSize={IMAGE_SIZE}
      style={StyleSheet.absoluteFill}
    />
  );
};
