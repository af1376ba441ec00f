/** What can be pressed. A double tap presses it once, and it does nothing while its work goes on. */
export { PressArea } from './PressArea';
export type { PressAreaProps } from './PressAreaProps';
