import { Fragment, type ReactNode } from 'react';

/** Only browsers lead from a label into its field. */
export const LabelFor = ({ children }: { fieldId?: string; children: ReactNode }) => (
  <Fragment>{children}</Fragment>
);
