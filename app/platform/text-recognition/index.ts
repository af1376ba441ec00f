import type { ReactElement } from 'react';

export { canRecognizeText } from './canRecognizeText';

/** Text that stands together in a picture. */
export interface RecognizedText {
  /** Its lines, separated by line feeds. */
  text: string;
  cornerPoints: readonly { x: number; y: number }[];
}

export interface TextCameraProps {
  /** Shows the picture without reading it when false. */
  isReading: boolean;
  /** Called with the texts of one picture after the other, some five times a second at the most. */
  onTexts: (texts: RecognizedText[], picture: { width: number }) => void;
}

/**
 * The view of the back camera, which fills its place. Its pictures are read on the device and kept nowhere.
 */
export type TextCameraView = (props: TextCameraProps) => ReactElement;
