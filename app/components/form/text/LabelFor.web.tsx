import type { ReactNode } from 'react';

/** A press on the label focuses the field. */
export const LabelFor = ({ fieldId, children }: { fieldId?: string; children: ReactNode }) => (
  <label htmlFor={fieldId} style={{ display: 'contents' }}>
    {children}
  </label>
);
