export interface SharedFile {
  name: string;
  mimeType: string;
  base64: string;
}

/** Both resolve with false if the user could not share in any way. Canceling is not a failure. */
export interface Sharing {
  shareText(text: string): Promise<boolean>;
  shareFile(file: SharedFile): Promise<boolean>;
}

export { sharing } from './sharing';
