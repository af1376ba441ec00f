export const copyText = async (text: string): Promise<boolean> => {
  const { setStringAsync } = await import('expo-clipboard');
  return setStringAsync(text).catch(() => false);
};
