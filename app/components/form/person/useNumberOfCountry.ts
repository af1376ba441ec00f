import { useEffect } from 'react';

import { useFormValue } from '../engine/useFormContent';
import { useFormController } from '../engine/withForm';
import { asPhone } from '../validation/fieldValidator';

/** Who picks another country for the phone gives another number too. */
export const useNumberOfCountry = (): void => {
  const { change } = useFormController();
  const { isoCode, isoCodeManualChange } = asPhone(useFormValue('phone'));
  useEffect(() => {
    if (isoCodeManualChange) change('phone', { isoCode, phoneNumber: '' });
  }, [isoCode, isoCodeManualChange, change]);
};
