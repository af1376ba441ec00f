import { TextInput } from 'react-native';
import type { NodeDress } from './autoComplete';

/** A device tells where the cursor stands only by events. */
export const readCaret = (_node: TextInput | null): number | undefined => undefined;

/** Test renderers draw fields that have no cursor. */
export const moveCaret = (node: TextInput | null, position: number): void =>
  node?.setSelection?.(position, position);

/** On a device the field's own properties say it all. */
export const dressNode = (_node: TextInput | null, _dress: NodeDress): void => undefined;

/** Whether somebody who moves along this node moves the cursor in it, or selects its text. */
export const isTypedInto = (node: unknown): boolean =>
  node !== null && node === TextInput.State.currentlyFocusedInput();
