import type { ReactNode } from 'react';

interface Props {
  isInert: boolean;
  children: ReactNode;
}

/** What lies behind something that is open. No press, key or screen reader reaches it until that closes. */
export const InertContainer = ({ isInert, children }: Props) => (
  <div className="nv-layers" inert={isInert}>
    {children}
  </div>
);
