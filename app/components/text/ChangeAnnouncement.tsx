import { useState } from 'react';

import { useIsScreenVisible } from '#/platform/navigation';

import { ScreenReaderAnnouncement } from './ScreenReaderAnnouncement';
import type { ScreenReaderAnnouncementProps } from './ScreenReaderAnnouncementProps';

/**
 * Screen readers announce the message each time it changes, but not the first one. While another
 * screen covers this one, they announce nothing.
 */
export const ChangeAnnouncement = ({ message }: ScreenReaderAnnouncementProps) => {
  const isVisible = useIsScreenVisible();
  const [current, setCurrent] = useState(message);
  const [announcement, setAnnouncement] = useState('');
  if (message !== current) {
    setCurrent(message);
    setAnnouncement(isVisible ? message : '');
  }
  return <ScreenReaderAnnouncement message={announcement} />;
};
