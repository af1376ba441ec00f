/** Writes bytes, which come as Base64 text, to a file that other apps can be handed. The phone may remove it later. */
export const writeTemporaryFile = async (name: string, base64: string) => {
  const { File, Paths } = await import('expo-file-system');
  const file = new File(Paths.cache, name);
  file.create({ overwrite: true });
  file.write(base64, { encoding: 'base64' });
  return file;
};
