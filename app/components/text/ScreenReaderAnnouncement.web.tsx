import { type CSSProperties, useEffect, useRef } from 'react';

import type { ScreenReaderAnnouncementProps } from './ScreenReaderAnnouncementProps';

/** A screen reader says what changes in a place that it knows, not what comes along with the place. */
const ANNOUNCE_DELAY_MS = 100;

/** After that nobody comes upon the words who reads on through the page, where the same stands in its place. */
const CLEAR_DELAY_MS = 3000;

const visuallyHidden: CSSProperties = {
  position: 'absolute',
  width: 1,
  height: 1,
  overflow: 'hidden',
  opacity: 0,
};

/** Tells whoever hears the screen what others see change on it, such as how many entries a search leaves. */
export const ScreenReaderAnnouncement = ({ message }: ScreenReaderAnnouncementProps) => {
  const region = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const say = (text: string) => region.current?.replaceChildren(text);
    const timers = [
      setTimeout(say, ANNOUNCE_DELAY_MS, message),
      setTimeout(say, CLEAR_DELAY_MS, ''),
    ];
    return () => timers.forEach(clearTimeout);
  }, [message]);
  return <div ref={region} aria-live="polite" data-heard style={visuallyHidden} />;
};
