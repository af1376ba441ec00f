/**
 * A `Pressable` that ignores double taps, and presses while the promise of `onPress` is pending.
 */
export { PressArea } from './PressArea';
export type { PressAreaProps } from './PressAreaProps';
export { useValueAfterPress } from './useValueAfterPress';
