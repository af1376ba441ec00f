/*
 * Texts can be read if the native recognizer was found.
 */
import { recognizer } from './recognizer';

export const canReadTexts = (): boolean => recognizer !== null;
