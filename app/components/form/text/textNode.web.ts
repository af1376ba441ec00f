import type { TextInputProps } from 'react-native';
import type { AutoComplete, InputNodeAttributes } from './autoComplete';

/** Tells the browser what it may fill in. */
export const getAutofillProps = (autoComplete?: AutoComplete): TextInputProps => ({ autoComplete });

/** Where the cursor stands in the browser's own field. */
export const getCaretPosition = (node: unknown): number | undefined =>
  node instanceof HTMLInputElement ? (node.selectionEnd ?? undefined) : undefined;

/** Fields for e-mail addresses have a cursor that no page can move. */
export const moveCaret = (node: unknown, position: number): void => {
  if (
    node instanceof HTMLInputElement &&
    document.activeElement === node &&
    node.selectionEnd !== null
  ) {
    node.setSelectionRange(position, position);
  }
};

/** Browsers have names of their own for some of what a device can fill in. */
const browserNames: Readonly<Record<string, string | undefined>> = {
  'birthdate-full': 'bday',
  'postal-address-locality': 'address-level2',
};

/** Recorders of sessions leave out what carries the class "fs-exclude". */
export const setNodeAttributes = (
  node: unknown,
  { isPaymentInput, autoComplete }: InputNodeAttributes,
): void => {
  if (!(node instanceof HTMLInputElement)) {
    return;
  }
  if (isPaymentInput) {
    node.classList.add('fs-exclude');
  }
  const name = browserNames[autoComplete ?? ''];
  if (name) {
    node.setAttribute('autocomplete', name);
  }
};

/** Whether somebody who moves along this node moves the cursor in it, or selects its text. */
export const isEditingText = (node: unknown): boolean =>
  node instanceof HTMLInputElement && node === document.activeElement;
