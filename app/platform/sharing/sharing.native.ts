import { Share } from 'react-native';

import type { Sharing } from '.';

export const sharing: Sharing = {
  shareText: async (message) => {
    try {
      await Share.share({ message });
      return true;
    } catch {
      return false;
    }
  },
  shareFile: async ({ name, mimeType, base64 }) => {
    try {
      const { File, Paths } = await import('expo-file-system');
      const { shareAsync } = await import('expo-sharing');
      const file = new File(Paths.cache, name);
      file.create({ overwrite: true });
      file.write(base64, { encoding: 'base64' });
      await shareAsync(file.uri, { mimeType });
      return true;
    } catch {
      return false;
    }
  },
};
