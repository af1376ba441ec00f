import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

import type { ScreenReaderAnnouncementProps } from './ScreenReaderAnnouncementProps';

export const ScreenReaderAnnouncement = ({ message }: ScreenReaderAnnouncementProps) => {
  useEffect(() => {
    if (message) AccessibilityInfo.announceForAccessibilityWithOptions(message, { queue: true });
  }, [message]);
  return null;
};
