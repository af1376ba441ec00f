import { requireOptionalNativeModule } from 'expo';

interface Box {
  x: number;
  y: number;
}

/** The part of the device's recogniser that is used here. */
interface NativeRecognizer {
  recognizeText(uri: string): Promise<{ blocks: { text: string; boundingBox: Box }[] }>;
}

/** Missing where the app runs without its own native code. */
export const recognizer = requireOptionalNativeModule<NativeRecognizer>('ExpoMlkitOcr');
