/*
 * Handles autofill, the cursor and focus checks for text fields in a browser. The functions that
 * receive a node accept only an `HTMLInputElement`, so null or another element changes nothing and
 * gives `undefined` or false.
 */
import type { TextInputProps } from 'react-native';
import type { AutoComplete, InputNodeAttributes } from './autoComplete';

export const getAutofillProps = (autoComplete?: AutoComplete): TextInputProps => ({ autoComplete });

export const getCaretPosition = (node: unknown): number | undefined =>
  node instanceof HTMLInputElement ? (node.selectionEnd ?? undefined) : undefined;

/** In email fields, `selectionEnd` is null, and pages cannot move the cursor. */
export const moveCaret = (node: unknown, position: number): void => {
  // The null check must come before `setSelectionRange`, which throws for input types that do not
  // support selection.
  if (
    node instanceof HTMLInputElement &&
    document.activeElement === node &&
    node.selectionEnd !== null
  ) {
    node.setSelectionRange(position, position);
  }
};

const browserNames: Readonly<Record<string, string | undefined>> = {
  'birthdate-full': 'bday',
  'postal-address-locality': 'address-level2',
};

/** Session recordings exclude elements with the class "fs-exclude". */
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
  // Only names in the table replace the attribute: "birthdate-full" becomes "bday", while "email"
  // finds nothing and leaves the element as it is.
  const name = browserNames[autoComplete ?? ''];
  if (name) {
    node.setAttribute('autocomplete', name);
  }
};

export const isEditingText = (node: unknown): boolean =>
  node instanceof HTMLInputElement && node === document.activeElement;
