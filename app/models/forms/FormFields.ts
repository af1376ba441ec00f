/**
 * The fields of each form that the store keeps, by the form's identifier. A form says them beside its
 * component; a nested field by its path:
 *
 *     declare module '#/models/forms/FormFields' {
 *       interface FormFields {
 *         payment: 'cardNumber' | `billingAddress.${'street' | 'city'}`;
 *       }
 *     }
 */
export interface FormFields {}

/** What pages note of a form beside what is typed into it. They say it as they say their fields. */
export interface FormNotes {}

/** A field of any form. */
export type FieldName = FormFields[keyof FormFields];

/** The fields of one form. One that has not said them yet takes any. */
export type FormFieldName<Form extends string> = Form extends keyof FormFields
  ? FormFields[Form]
  : string;
