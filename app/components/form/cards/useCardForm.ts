import type { Ref } from 'react';
import type { FormValues } from '#/models/forms/valuePath';
import type { UserProfileCreditCardUIModel } from '#/models/profile/savedCards';
import { type SchemaForm, useSchemaForm } from '../engine/useSchemaForm';
import { type FormHandle, useFormik } from '../useFormik';
import type { FormSchema } from '../validation/schema';
import * as config from './creditCardConfig';

export interface CardForm {
  form: SchemaForm;
  inputs: ReturnType<typeof useFormik<keyof typeof config.keys>>;
  card?: UserProfileCreditCardUIModel;
  isEditable: boolean;
}

interface Options extends Partial<Pick<CardForm, 'card' | 'isEditable'>> {
  ref?: Ref<FormHandle>;
  initialValues: FormValues;
  validationSchema: () => FormSchema;
  isPaying?: boolean;
}

const paymentConfig = { ...config, max: config.paymentMax };

/**
 * The form of one payment card. Its values stay in the component's state, so that card data never
 * reaches the store.
 */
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
