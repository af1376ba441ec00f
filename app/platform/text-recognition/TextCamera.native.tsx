import { CameraView } from 'expo-camera';
import { File } from 'expo-file-system';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { useEffectEvent } from '#/platform/useEffectEvent';

import type { TextCameraView } from '.';
import { pause } from './pause';
import { recognizer } from './recognizer';

/** Wide enough for the 44 characters of a passport's line. Phones would take the largest that their camera can. */
const PICTURE_SIZE = '1920x1080';

export const TextCamera: TextCameraView = ({ isReading, onTexts }) => {
  const camera = useRef<CameraView>(null);

  const readPicture = useEffectEvent(async () => {
    const picture = await camera.current?.takePictureAsync({ quality: 0.6, shutterSound: false });
    if (!picture || !recognizer) return;
    try {
      const { blocks } = await recognizer.recognizeText(picture.uri);
      // Not by blocks: on an iPhone all that it reads is one.
      const lines = blocks.flatMap((block) => block.lines);
      const texts = lines.map(({ text, boundingBox }) => ({ text, cornerPoints: [boundingBox] }));
      onTexts(texts, picture);
    } finally {
      new File(picture.uri).delete();
    }
  });

  useEffect(() => {
    let isWanted = isReading;
    void (async () => {
      while (isWanted) {
        await pause();
        // The camera is not ready at once, and cannot take a picture while the app is in the background.
        if (isWanted) await readPicture().catch(() => undefined);
      }
    })();
    return () => {
      isWanted = false;
    };
  }, [isReading]);

  return (
    <CameraView
      ref={camera}
      active
      facing="back"
      animateShutter={false}
      pictureSize={PICTURE_SIZE}
      style={StyleSheet.absoluteFill}
    />
  );
};
