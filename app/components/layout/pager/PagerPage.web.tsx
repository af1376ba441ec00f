import type { CSSProperties } from 'react';

import type { PagerPageProps } from './PagerPageProps';

const column: CSSProperties = { display: 'flex', flexDirection: 'column' };
const snapped: CSSProperties = {
  ...column,
  flexShrink: 0,
  scrollSnapAlign: 'center',
  scrollSnapStop: 'always',
};
const content: CSSProperties = { ...column, flexGrow: 1, minHeight: 0 };

/** A mouse cannot swipe, so a click on the visible edge of another page opens it. */
export const PagerPage = ({ width, height, isInert, onActivate, children }: PagerPageProps) => (
  <div onClick={isInert ? onActivate : undefined} style={{ ...snapped, width, height }}>
    <div inert={isInert} style={content}>
      {children}
    </div>
  </div>
);
