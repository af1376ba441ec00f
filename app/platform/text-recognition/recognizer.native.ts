/*
 * Looks up the native text recognizer once, on import. It is null where the module is missing.
 */
import { requireOptionalNativeModule } from 'expo';

interface Line {
  text: string;
  boundingBox: { x: number; y: number };
}

interface NativeRecognizer {
  recognizeText(uri: string): Promise<{ blocks: { lines: Line[] }[] }>;
}

export const recognizer = requireOptionalNativeModule<NativeRecognizer>('ExpoMlkitOcr');
