/*
 * The contract of a text camera: while `isReading` is true, it passes texts and their image to
 * `onTexts`.
 */
import type { ReactElement } from 'react';

export { canRecognizeText } from './canRecognizeText';

export interface RecognizedText {
  text: string;
  cornerPoints: readonly { x: number; y: number }[];
}

export interface TextCameraProps {
  isReading: boolean;
  onTexts: (texts: RecognizedText[], image: { width: number }) => void;
}

export type TextCameraView = (props: TextCameraProps) => ReactElement;
