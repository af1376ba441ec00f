/** Reads the lines of text in a picture, for the machine-readable zones of travel documents. */
export interface TextRecognition {
  readonly isAvailable: boolean;
  recognize(pictureUri: string): Promise<string[]>;
}

let recognition: TextRecognition = { isAvailable: false, recognize: async () => [] };

export const textRecognition = (): TextRecognition => recognition;

export const setTextRecognition = (next: TextRecognition): void => {
  recognition = next;
};
