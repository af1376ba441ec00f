import { type ReactNode, useDeferredValue } from 'react';

/** Draws what a press opens one picture after its answer, which then comes at once. */
export const Later = ({ children }: { children: ReactNode }) =>
  useDeferredValue(true, false) && children;
