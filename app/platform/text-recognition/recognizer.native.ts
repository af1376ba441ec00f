import { requireOptionalNativeModule } from 'expo';

interface Line {
  text: string;
  boundingBox: { x: number; y: number };
}

/** The part of the device's recogniser that is used here. */
interface NativeRecognizer {
  recognizeText(uri: string): Promise<{ blocks: { lines: Line[] }[] }>;
}

/** Missing where the app runs without its own native code. */
export const recognizer = requireOptionalNativeModule<NativeRecognizer>('ExpoMlkitOcr');
