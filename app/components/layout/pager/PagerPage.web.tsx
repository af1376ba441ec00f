import type { PagerPageProps } from './PagerPageProps';

export const PagerPage = ({ width, isAside, children }: PagerPageProps) => (
  <div inert={isAside} style={{ display: 'flex', flexDirection: 'column', width, height: '100%' }}>
    {children}
  </div>
);
