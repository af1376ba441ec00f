import { type ReactNode, useDeferredValue } from 'react';

/** What stands below the cabin. A pressed seat is marked before there is something to read about it. */
export const DeferredContent = ({ children }: { children: ReactNode }) =>
  useDeferredValue(children);
