/*
 * Links a browser label to its field without adding a box.
 */
import type { ReactNode } from 'react';

export const LabelFor = ({ fieldId, children }: { fieldId?: string; children: ReactNode }) => (
  <label htmlFor={fieldId} style={{ display: 'contents' }}>
    {children}
  </label>
);
