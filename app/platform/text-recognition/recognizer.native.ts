import { requireOptionalNativeModule } from 'expo';

interface Line {
  text: string;
  boundingBox: { x: number; y: number };
}

interface NativeRecognizer {
  recognizeText(uri: string): Promise<{ blocks: { lines: Line[] }[] }>;
}

/** Null if the app runs without its native modules. */
export const recognizer = requireOptionalNativeModule<NativeRecognizer>('ExpoMlkitOcr');
