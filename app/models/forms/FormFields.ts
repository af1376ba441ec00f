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

export interface FormNotes {}

export type FieldName = FormFields[keyof FormFields];

export type FormFieldName<Form extends string> = Form extends keyof FormFields
  ? FormFields[Form]
  : string;
