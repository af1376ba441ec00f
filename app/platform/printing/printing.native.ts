export const printPage = async (html: string): Promise<boolean> => {
  try {
    const { printAsync } = await import('expo-print');
    await printAsync({ html });
    return true;
  } catch {
    return false;
  }
};
