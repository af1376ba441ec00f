/*
 * Shows a camera stream in a video element and, while `isReading` is true, reads text from its
 * frames in a loop. One effect owns the stream until the component unmounts, the other a Tesseract
 * worker for each reading period. They meet only in the video element, from which the loop
 * captures a frame, recognizes it and reports the lines together with that same frame.
 */
import { useEffect, useRef } from 'react';
import { createWorker, OEM, PSM, type Worker } from 'tesseract.js';

import { useEffectEvent } from '#/platform/useEffectEvent';

import type { RecognizedText, TextCameraView } from '.';
import { pause } from './pause';
import { captureFrame } from './captureFrame';

const startRecognizer = async (): Promise<Worker> => {
  const folder = `${window.location.origin}/text-reader`;
  const worker = await createWorker('eng', OEM.LSTM_ONLY, {
    workerPath: `${folder}/worker.min.js`,
    corePath: `${folder}/tesseract-core-simd-lstm.wasm.js`,
    langPath: folder,
    cacheMethod: 'none',
  });
  await worker.setParameters({ tessedit_pageseg_mode: PSM.SPARSE_TEXT });
  return worker;
};

const recognizeTexts = async (
  worker: Worker,
  image: HTMLCanvasElement,
): Promise<RecognizedText[]> => {
  // Lines exist only inside blocks, so these must be requested. The plain text is not used.
  const { data } = await worker.recognize(image, {}, { blocks: true, text: false });
  const lines = (data.blocks ?? []).flatMap(({ paragraphs }) =>
    paragraphs.flatMap((paragraph) => paragraph.lines),
  );
  // Only the top left corner of each line is reported, in pixels of the captured image, not of the
  // video.
  return lines.map(({ text, bbox }) => ({
    text: text.trim(),
    cornerPoints: [{ x: bbox.x0, y: bbox.y0 }],
  }));
};

export const TextCamera: TextCameraView = ({ isReading, onTexts }) => {
  const view = useRef<HTMLVideoElement>(null);
  // Lets the running loop call the newest `onTexts` without starting a new worker when the parent
  // renders again.
  const reportTexts = useEffectEvent(onTexts);

  useEffect(() => {
    const video = view.current!;
    const streamRequest = navigator.mediaDevices.getUserMedia({
      audio: false,
      video: { facingMode: 'environment', width: { ideal: 1920 }, height: { ideal: 1080 } },
    });
    streamRequest.then(
      (stream) => {
        video.srcObject = stream;
      },
      () => undefined,
    );
    // Works on the promise, so that a stream which is granted only after unmounting is stopped
    // too.
    return () => {
      void streamRequest
        .then((stream) => stream.getTracks().forEach((track) => track.stop()))
        .catch(() => undefined);
    };
  }, []);

  useEffect(() => {
    if (!isReading) return;
    const video = view.current!;
    let isActive = true;
    // Kept as a promise, so that the cleanup can also terminate a worker that is still starting.
    const workerStart = startRecognizer();
    void (async () => {
      const worker = await workerStart;
      while (isActive) {
        // The width is 0 until the stream's metadata has arrived, and `captureFrame` divides by
        // it.
        if (video.videoWidth > 0) {
          const image = captureFrame(video);
          const texts = await recognizeTexts(worker, image);
          // Reading may have been turned off during the recognition. Its result is then dropped.
          if (isActive) reportTexts(texts, image);
        }
        await pause();
      }
    })().catch(() => undefined);
    return () => {
      isActive = false;
      void workerStart.then((worker) => worker.terminate()).catch(() => undefined);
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
