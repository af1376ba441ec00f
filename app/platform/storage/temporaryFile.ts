/**
 * Writes decoded base64 to the cache folder, replacing an earlier file of that name.
 */
export const writeTemporaryFile = async (name: string, base64: string) => {
  const { File, Paths } = await import('expo-file-system');
  const file = new File(Paths.cache, name);
  file.create({ overwrite: true });
  file.write(base64, { encoding: 'base64' });
  return file;
};
