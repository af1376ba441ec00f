import { Platform, TextInput, type TextInputProps } from 'react-native';
import type { AutoComplete, InputNodeAttributes } from './autoComplete';

type Names<Name> = Partial<Record<NonNullable<AutoComplete>, Name>>;

/** On Android, React Native maps a street to a state, and a house number to a city. */
const androidNames: Names<AutoComplete> = {
  'address-line1': 'street-address',
  'address-line2': 'postal-address-unit',
  'cc-name': 'name',
};

/** On iOS, React Native has no content type for these values. */
const iosNames: Names<TextInputProps['textContentType']> = {
  'birthdate-full': 'birthdate',
  'postal-address-locality': 'addressCity',
  'tel-national': 'telephoneNumber',
};

export const getAutofillProps = (name: AutoComplete = 'off'): TextInputProps =>
  Platform.OS === 'ios'
    ? { autoComplete: name, textContentType: iosNames[name] }
    : { autoComplete: androidNames[name] ?? name };

/** Native fields report the position of the cursor only through events. */
export const getCaretPosition = (_node: TextInput | null): number | undefined => undefined;

/** The fields of test renderers do not have `setSelection`. */
export const moveCaret = (node: TextInput | null, position: number): void =>
  node?.setSelection?.(position, position);

export const setNodeAttributes = (
  _node: TextInput | null,
  _attributes: InputNodeAttributes,
): void => undefined;

export const isEditingText = (node: unknown): boolean =>
  node !== null && node === TextInput.State.currentlyFocusedInput();
