import { type CSSProperties, useEffect, useRef } from 'react';

import type { SaidProps } from './SaidProps';

/** A screen reader says what changes in a place that it knows, not what comes along with the place. */
const KNOWN_MS = 100;

/** After that nobody comes upon the words who reads on through the page, where the same stands in its place. */
const KEPT_MS = 3000;

const UNSEEN: CSSProperties = {
  position: 'absolute',
  width: 1,
  height: 1,
  overflow: 'hidden',
  opacity: 0,
};

/** Tells whoever hears the screen what others see change on it, such as how many entries a search leaves. */
export const Said = ({ words }: SaidProps) => {
  const region = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const say = (text: string) => region.current?.replaceChildren(text);
    const timers = [setTimeout(say, KNOWN_MS, words), setTimeout(say, KEPT_MS, '')];
    return () => timers.forEach(clearTimeout);
  }, [words]);
  return <div ref={region} aria-live="polite" data-heard style={UNSEEN} />;
};
