import { Platform, TextInput, type TextInputProps } from 'react-native';
import type { AutoComplete, InputNodeAttributes } from './autoComplete';

type Names<Name> = Partial<Record<NonNullable<AutoComplete>, Name>>;

/** React Native tells Android that a street is a state and that a house's number is a city. */
const androidNames: Names<AutoComplete> = {
  'address-line1': 'street-address',
  'address-line2': 'postal-address-unit',
  'cc-name': 'name',
};

/** It tells iOS nothing of these. */
const iosNames: Names<TextInputProps['textContentType']> = {
  'birthdate-full': 'birthdate',
  'postal-address-locality': 'addressCity',
  'tel-national': 'telephoneNumber',
};

/** Tells the device what it may fill in. */
export const getAutofillProps = (name: AutoComplete = 'off'): TextInputProps =>
  Platform.OS === 'ios'
    ? { autoComplete: name, textContentType: iosNames[name] }
    : { autoComplete: androidNames[name] ?? name };

/** A device tells where the cursor stands only by events. */
export const getCaretPosition = (_node: TextInput | null): number | undefined => undefined;

/** Test renderers draw fields that have no cursor. */
export const moveCaret = (node: TextInput | null, position: number): void =>
  node?.setSelection?.(position, position);

/** On a device the field's own properties say it all. */
export const setNodeAttributes = (_node: TextInput | null, _dress: InputNodeAttributes): void =>
  undefined;

/** Whether somebody who moves along this node moves the cursor in it, or selects its text. */
export const isEditingText = (node: unknown): boolean =>
  node !== null && node === TextInput.State.currentlyFocusedInput();
