import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

import type { ScreenReaderAnnouncementProps } from './ScreenReaderAnnouncementProps';

/** Tells whoever hears the screen what others see change on it, such as how many entries a search leaves. */
export const ScreenReaderAnnouncement = ({ message }: ScreenReaderAnnouncementProps) => {
  useEffect(() => {
    if (message) AccessibilityInfo.announceForAccessibilityWithOptions(message, { queue: true });
  }, [message]);
  return null;
};
