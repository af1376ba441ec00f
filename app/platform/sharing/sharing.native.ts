/*
 * Writes the content to a temporary file, whose address the share dialog takes. An error in any
 * step gives false.
 */
import { writeTemporaryFile } from '#/platform/storage/temporaryFile';

import type { Sharing } from '.';

export const sharing: Sharing = {
  shareFile: async ({ name, mimeType, base64 }) => {
    try {
      const { shareAsync } = await import('expo-sharing');
      const { uri } = await writeTemporaryFile(name, base64);
      await shareAsync(uri, { mimeType });
      return true;
    } catch {
      return false;
    }
  },
};
