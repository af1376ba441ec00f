import { useEffect, useRef } from 'react';
import { createWorker, OEM, PSM, type Worker } from 'tesseract.js';

import { useEffectEvent } from '#/platform/useEffectEvent';

import type { RecognizedText, TextCameraView } from '.';
import { pause } from './pause';
import { captureFrame } from './captureFrame';

const startRecognizer = async (): Promise<Worker> => {
  const folder = `${window.location.origin}/text-reader`;
  const reader = await createWorker('eng', OEM.LSTM_ONLY, {
    workerPath: `${folder}/worker.min.js`,
    corePath: `${folder}/tesseract-core-simd-lstm.wasm.js`,
    langPath: folder,
    cacheMethod: 'none',
  });
  await reader.setParameters({ tessedit_pageseg_mode: PSM.SPARSE_TEXT });
  return reader;
};

const recognizeTexts = async (
  reader: Worker,
  picture: HTMLCanvasElement,
): Promise<RecognizedText[]> => {
  const { data } = await reader.recognize(picture, {}, { blocks: true, text: false });
  const lines = (data.blocks ?? []).flatMap(({ paragraphs }) =>
    paragraphs.flatMap((paragraph) => paragraph.lines),
  );
  return lines.map(({ text, bbox }) => ({
    text: text.trim(),
    cornerPoints: [{ x: bbox.x0, y: bbox.y0 }],
  }));
};

export const TextCamera: TextCameraView = ({ isReading, onTexts }) => {
  const view = useRef<HTMLVideoElement>(null);
  const tell = useEffectEvent(onTexts);

  useEffect(() => {
    const video = view.current!;
    const opening = navigator.mediaDevices.getUserMedia({
      audio: false,
      video: { facingMode: 'environment', width: { ideal: 1920 }, height: { ideal: 1080 } },
    });
    opening.then(
      (stream) => {
        video.srcObject = stream;
      },
      // Without a camera the person goes on by hand.
      () => undefined,
    );
    return () => {
      void opening
        .then((stream) => stream.getTracks().forEach((track) => track.stop()))
        .catch(() => undefined);
    };
  }, []);

  useEffect(() => {
    if (!isReading) return;
    const video = view.current!;
    let isWanted = true;
    const starting = startRecognizer();
    void (async () => {
      const reader = await starting;
      while (isWanted) {
        if (video.videoWidth > 0) {
          const picture = captureFrame(video);
          const texts = await recognizeTexts(reader, picture);
          if (isWanted) tell(texts, picture);
        }
        await pause();
      }
    })().catch(() => undefined);
    return () => {
      isWanted = false;
      void starting.then((reader) => reader.terminate()).catch(() => undefined);
    };
  }, [isReading]);

  return (
    <video
      ref={view}
      autoPlay
      muted
      playsInline
      aria-hidden
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
};
