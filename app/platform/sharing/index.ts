export interface SharedFile {
  name: string;
  mimeType: string;
  base64: string;
}

export interface Sharing {
  /** Resolves with false if the user could not share in any way. Canceling is not a failure. */
  shareFile(file: SharedFile): Promise<boolean>;
}

export { sharing } from './sharing';
