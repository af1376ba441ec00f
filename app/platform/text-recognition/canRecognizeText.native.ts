/*
 * Depends on the native recognizer alone, not on camera permission.
 */
import { recognizer } from './recognizer';

export const canRecognizeText = (): boolean => recognizer !== null;
