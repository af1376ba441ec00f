import type { TextInput } from 'react-native';
import type { NodeDress } from './autoComplete';

/** A device tells where the cursor stands only by events. */
export const readCaret = (_node: TextInput | null): number | undefined => undefined;

/** Test renderers draw fields that have no cursor. */
export const moveCaret = (node: TextInput | null, position: number): void =>
  node?.setSelection?.(position, position);

/** On a device the field's own properties say it all. */
export const dressNode = (_node: TextInput | null, _dress: NodeDress): void => undefined;
