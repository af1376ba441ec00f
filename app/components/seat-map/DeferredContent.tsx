import { type ReactNode, useDeferredValue } from 'react';

/**
 * Renders the content below the cabin with low priority, so that a pressed seat is marked before
 * its panel appears.
 */
export const DeferredContent = ({ children }: { children: ReactNode }) =>
  useDeferredValue(children);
