import { Platform } from 'react-native';

import { sharing } from '#/platform/sharing';
import { writeTemporaryFile } from '#/platform/storage/temporaryFile';

/** Page size in points. The default is US Letter. */
interface Size {
  width: number;
  height: number;
}

const printToBase64 = async (html: string, size?: Size): Promise<string> => {
  const { printToFileAsync } = await import('expo-print');
  const { base64 = '' } = await printToFileAsync({ html, base64: true, ...size });
  return base64;
};

const mimeType = 'application/pdf';

export const sharePdf = async (name: string, html: string, size?: Size): Promise<boolean> => {
  try {
    const base64 = await printToBase64(html, size);
    return await sharing.shareFile({ name: `${name}.pdf`, mimeType, base64 });
  } catch {
    return false;
  }
};

/**
 * Android's print dialog can save a file to any folder, while apps have no access to the downloads
 * folder.
 */
const openPrintWindow = async (name: string, base64: string): Promise<void> => {
  const { printAsync } = await import('expo-print');
  const { uri } = await writeTemporaryFile(name, base64);
  await printAsync({ uri });
};

/** iOS fails if the folder already has a file of that name. */
const findFreeName = (name: string, isTaken: (fileName: string) => boolean): string => {
  let fileName = `${name}.pdf`;
  for (let copy = 2; isTaken(fileName); copy += 1) fileName = `${name} ${copy}.pdf`;
  return fileName;
};

/**
 * Saves a PDF file to a folder that the user selects. Canceling is not a failure, and resolves with
 * true.
 */
export const savePdf = async (name: string, html: string, size?: Size): Promise<boolean> => {
  try {
    const base64 = await printToBase64(html, size);
    if (Platform.OS === 'android') {
      await openPrintWindow(`${name}.pdf`, base64);
      return true;
    }
    const { Directory, File } = await import('expo-file-system');
    const folder = await Directory.pickDirectoryAsync();
    const isTaken = (fileName: string) => new File(folder, fileName).exists;
    folder.createFile(findFreeName(name, isTaken), mimeType).write(base64, { encoding: 'base64' });
    return true;
  } catch (error) {
    return /cancel/i.test(String(error));
  }
};
