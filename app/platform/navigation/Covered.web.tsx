import type { ReactNode } from 'react';

interface Props {
  isCovered: boolean;
  children: ReactNode;
}

/** What lies behind something that is open. No press, key or screen reader reaches it until that closes. */
export const Covered = ({ isCovered, children }: Props) => (
  <div className="nv-layers" inert={isCovered}>
    {children}
  </div>
);
