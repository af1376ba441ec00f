/*
 * Writes the image to a temporary file first, because the photo library is given a file's address
 * rather than base64. A refused permission or any error gives false.
 */
import type { SharedFile } from '#/platform/sharing';
import { writeTemporaryFile } from '#/platform/storage/temporaryFile';

export const savePhoto = async ({ name, base64 }: SharedFile): Promise<boolean> => {
  try {
    const { requestPermissionsAsync, saveToLibraryAsync } =
      await import('expo-media-library/legacy');
    // True requests only permission to add photos.
    const { granted } = await requestPermissionsAsync(true);
    if (!granted) return false;
    const { uri } = await writeTemporaryFile(name, base64);
    await saveToLibraryAsync(uri);
    return true;
  } catch {
    return false;
  }
};
