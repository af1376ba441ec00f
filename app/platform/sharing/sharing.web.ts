/*
 * Offers the file to the browser's share dialog, and downloads it if files cannot be shared or
 * sharing fails.
 */
import type { SharedFile, Sharing } from '.';

const toFile = ({ name, mimeType, base64 }: SharedFile) =>
  new File([Uint8Array.from(atob(base64), (c) => c.charCodeAt(0))], name, { type: mimeType });

const download = (file: File) => {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = file.name;
  link.click();
  // The download may still read from this address after the click, so it is released a minute
  // later.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
};

const isShareCanceled = (error: unknown) =>
  error instanceof DOMException && error.name === 'AbortError';

export const sharing: Sharing = {
  shareFile: async (shared) => {
    const file = toFile(shared);
    try {
      if (navigator.canShare?.({ files: [file] })) await navigator.share({ files: [file] });
      else download(file);
    } catch (error) {
      // Closing the dialog starts no download.
      if (!isShareCanceled(error)) download(file);
    }
    return true;
  },
};
