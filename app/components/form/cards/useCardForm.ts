import type { Ref } from 'react';
import type { FormValues } from '#/models/forms/valuePath';
import type { UserProfileCreditCardUIModel } from '#/models/profile/savedCards';
import { type SchemaForm, useSchemaForm } from '../engine/useSchemaForm';
import { type FormHandle, useFormik } from '../useFormik';
import type { FormSchema } from '../validation/schema';
import * as config from './creditCardConfig';

/** What `CardFields`, `AddressFields` and `ContactFields` stand in. */
export interface CardForm {
  form: SchemaForm;
  inputs: ReturnType<typeof useFormik<keyof typeof config.keys>>;
  /** A kept card to edit. Its number never comes here. */
  card?: UserProfileCreditCardUIModel;
  isEditable: boolean;
}

interface Options extends Partial<Pick<CardForm, 'card' | 'isEditable'>> {
  ref?: Ref<FormHandle>;
  /** Read once. */
  initialValues: FormValues;
  validationSchema: () => FormSchema;
  /** It pays at once, and is not one of the wallet. */
  isPaying?: boolean;
}

const paymentConfig = { ...config, max: config.paymentMax };

/** The form of one payment card. It lives with its page, so what is typed there reaches no store and no action. */
export const useCardForm = ({
  ref,
  initialValues,
  validationSchema,
  card,
  isEditable = true,
  isPaying = false,
}: Options): CardForm => {
  const form = useSchemaForm({
    initialValues,
    initialTouched: [],
    validationSchema,
  });
  const inputs = useFormik(form, isPaying ? paymentConfig : config, ref);
  return { form, inputs, card, isEditable };
};
