import { type CSSProperties, useEffect, useRef } from 'react';

import type { ScreenReaderAnnouncementProps } from './ScreenReaderAnnouncementProps';

/**
 * Screen readers announce changes inside a live region, but not the text that it is created with.
 */
const ANNOUNCE_DELAY_MS = 100;

/**
 * The text is removed after this time, so that a screen reader does not find the same text twice
 * while it reads through the page.
 */
const CLEAR_DELAY_MS = 3000;

const visuallyHidden: CSSProperties = {
  position: 'absolute',
  width: 1,
  height: 1,
  overflow: 'hidden',
  opacity: 0,
};

export const ScreenReaderAnnouncement = ({ message }: ScreenReaderAnnouncementProps) => {
  const region = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const setRegionText = (text: string) => region.current?.replaceChildren(text);
    const timers = [
      setTimeout(setRegionText, ANNOUNCE_DELAY_MS, message),
      setTimeout(setRegionText, CLEAR_DELAY_MS, ''),
    ];
    return () => timers.forEach(clearTimeout);
  }, [message]);
  return <div ref={region} aria-live="polite" data-announcement style={visuallyHidden} />;
};
