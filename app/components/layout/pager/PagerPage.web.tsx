import type { CSSProperties } from 'react';

import type { PagerPageProps } from './PagerPageProps';

const snapped: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  flexShrink: 0,
  scrollSnapAlign: 'center',
  scrollSnapStop: 'always',
};

export const PagerPage = ({ width, height, isAside, children }: PagerPageProps) => (
  <div inert={isAside} style={{ ...snapped, width, height }}>
    {children}
  </div>
);
