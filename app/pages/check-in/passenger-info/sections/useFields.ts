import type { FormFields } from '#/models/forms/FormFields';

import { useFormFields } from '../../shared/useFormFields';
import { usePassenger } from '../PassengerContext';

/** What the fields of a section have in common, by their kind. */
export const useFields = () => useFormFields<FormFields['passengerInfo']>(usePassenger().form);
