/**
 * Fields of each form in the store, by the ID of the form. Each form declares its fields next to
 * its component. A nested field is declared by its path:
 *
 *     declare module '#/models/forms/FormFields' {
 *       interface FormFields {
 *         payment: 'cardNumber' | `billingAddress.${'street' | 'city'}`;
 *       }
 *     }
 */
export interface FormFields {}

/**
 * What a page stores with a form besides its values. Pages declare it in the same way as their
 * fields.
 */
export interface FormNotes {}

export type FieldName = FormFields[keyof FormFields];

/** Accepts any text for a form that has not declared its fields. */
export type FormFieldName<Form extends string> = Form extends keyof FormFields
  ? FormFields[Form]
  : string;
