import { sharing } from '#/platform/sharing';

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
