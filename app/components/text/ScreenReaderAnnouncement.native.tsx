import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

import type { ScreenReaderAnnouncementProps } from './ScreenReaderAnnouncementProps';

/** Tells screen readers about a visible change, such as the number of search results. */
export const ScreenReaderAnnouncement = ({ message }: ScreenReaderAnnouncementProps) => {
  useEffect(() => {
    if (message) AccessibilityInfo.announceForAccessibilityWithOptions(message, { queue: true });
  }, [message]);
  return null;
};
