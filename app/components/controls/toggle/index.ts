export { Toggle } from './Toggle';

/**
 * The props that the native and the web switch share.
 */
export interface ToggleProps {
  accessibilityLabel: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
}
