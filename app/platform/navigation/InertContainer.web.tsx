import type { ReactNode } from 'react';

interface Props {
  isInert: boolean;
  children: ReactNode;
}

export const InertContainer = ({ isInert, children }: Props) => (
  <div className="nv-layers" inert={isInert}>
    {children}
  </div>
);
