import { useEffect } from 'react';

import { useFormValue } from '#/components/form/engine/useFormContent';
import { useFormController } from '#/components/form/engine/withForm';
import { asPhone } from '#/components/form/validation/fieldValidator';

/**
 * Who picks another country for the phone gives another number too. It has to be given here: nobody leaves without one.
 */
export const useNumberOfCountry = (): void => {
  const { change } = useFormController();
  const { isoCode, isoCodeManualChange } = asPhone(useFormValue('phone'));
  useEffect(() => {
    if (isoCodeManualChange) change('phone', { isoCode, phoneNumber: '' });
  }, [isoCode, isoCodeManualChange, change]);
};
