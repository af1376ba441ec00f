/*
 * The bundler picks the native or web DayPicker by file extension; both share these props.
 */
import type { ReactNode } from 'react';

export { DayPicker } from './DayPicker';

export interface DayPickerProps {
  label: string;
  options: readonly { value: string; text: string }[];
  value: string;
  onSelect: (value: string) => void;
  children: ReactNode;
}
