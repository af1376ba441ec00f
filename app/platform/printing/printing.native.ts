import { sharing } from '#/platform/sharing';

const printToBase64 = async (html: string): Promise<string> => {
  const { printToFileAsync } = await import('expo-print');
  const { base64 = '' } = await printToFileAsync({ html, base64: true });
  return base64;
};

const mimeType = 'application/pdf';

/** Shares a page as a PDF file of that name. */
export const sharePage = async (name: string, html: string): Promise<boolean> => {
  try {
    const base64 = await printToBase64(html);
    return await sharing.shareFile({ name: `${name}.pdf`, mimeType, base64 });
  } catch {
    return false;
  }
};

/** Keeps a page as a PDF file in a folder that the traveller chooses. Who chooses none has changed their mind. */
export const savePage = async (name: string, html: string): Promise<boolean> => {
  try {
    const { Directory } = await import('expo-file-system');
    const base64 = await printToBase64(html);
    const folder = await Directory.pickDirectoryAsync();
    folder.createFile(`${name}.pdf`, mimeType).write(base64, { encoding: 'base64' });
    return true;
  } catch (error) {
    return /cancel/i.test(String(error));
  }
};
