import { dateOfBirth } from '#/models/forms/dateOfBirth';
import { receveryPasswordAccountNumber } from './accountSchemas';
import { contactValidators } from './contactValidators';
import { createValidator } from './createValidator';
import { documentValidators } from './documentValidators';
import { isAlphanumeric, isEmpty } from './fieldValidator';
import { paymentValidators } from './paymentValidators';
import { personValidators } from './personValidators';
import { tripValidators } from './tripValidators';

export const fieldValidators = {
  createValidator,
  isEmpty,
  isAlphanumeric,
  dateOfBirth,
  receveryPasswordAccountNumber,
  ...personValidators,
  ...contactValidators,
  ...documentValidators,
  ...paymentValidators,
  ...tripValidators,
};
