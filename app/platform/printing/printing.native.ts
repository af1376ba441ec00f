import { Platform } from 'react-native';

import { sharing } from '#/platform/sharing';
import { writeTemporaryFile } from '#/platform/storage/temporaryFile';

/** Of a page, in points; without one it is a letter. */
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

/** Shares a page as a PDF file of that name. */
export const sharePdf = async (name: string, html: string, size?: Size): Promise<boolean> => {
  try {
    const base64 = await printToBase64(html, size);
    return await sharing.shareFile({ name: `${name}.pdf`, mimeType, base64 });
  } catch {
    return false;
  }
};

/** Opens Android's print window, which keeps a page in any folder. To apps it refuses that of the downloads. */
const openPrintWindow = async (name: string, base64: string): Promise<void> => {
  const { printAsync } = await import('expo-print');
  const { uri } = await writeTemporaryFile(name, base64);
  await printAsync({ uri });
};

/** "pass.pdf", or "pass 2.pdf" beside it: an iPhone refuses a name that the folder has. */
const findFreeName = (name: string, isTaken: (fileName: string) => boolean): string => {
  let fileName = `${name}.pdf`;
  for (let copy = 2; isTaken(fileName); copy += 1) fileName = `${name} ${copy}.pdf`;
  return fileName;
};

/** Keeps a page as a PDF file in a folder that the traveller chooses. Who chooses none has changed their mind. */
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
