import { sharing } from '#/platform/sharing';

export const printPage = async (html: string): Promise<boolean> => {
  try {
    const { printAsync } = await import('expo-print');
    await printAsync({ html });
    return true;
  } catch {
    return false;
  }
};

/** Shares a page as a PDF file of that name. */
export const sharePage = async (name: string, html: string): Promise<boolean> => {
  try {
    const { printToFileAsync } = await import('expo-print');
    const { base64 = '' } = await printToFileAsync({ html, base64: true });
    return await sharing.shareFile({ name: `${name}.pdf`, mimeType: 'application/pdf', base64 });
  } catch {
    return false;
  }
};
