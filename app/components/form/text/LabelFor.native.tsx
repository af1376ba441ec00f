import { Fragment, type ReactNode } from 'react';

/** Only browsers connect a label with its field. */
export const LabelFor = ({ children }: { fieldId?: string; children: ReactNode }) => (
  <Fragment>{children}</Fragment>
);
