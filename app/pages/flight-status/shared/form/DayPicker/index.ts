import type { ReactNode } from 'react';

export { DayPicker } from './DayPicker';

export interface DayPickerProps {
  label: string;
  options: readonly { value: string; text: string }[];
  value: string;
  onSelect: (value: string) => void;
  /** The field that shows the selected value. A press on it opens the picker. */
  children: ReactNode;
}
