export interface SharedFile {
  name: string;
  mimeType: string;
  /** The file's bytes as Base64 text. */
  base64: string;
}

/** Both answer whether the traveller could be offered the share sheet or a download. */
export interface Sharing {
  shareText(text: string): Promise<boolean>;
  shareFile(file: SharedFile): Promise<boolean>;
}

export { sharing } from './sharing';
