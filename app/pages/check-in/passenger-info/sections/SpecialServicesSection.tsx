import { IconWchr } from '#/components/controls/svg-icons';
import { useFormValue } from '#/components/form/engine/useFormContent';
import { renderCheckBox } from '#/components/form/renderFields';
import { Text, useTexts } from '#/components/text';

import { sections } from '../passengerFields';
import { FormSection } from './FormSection';

/** Asks for a wheelchair from the counter to the aircraft. */
export const SpecialServicesSection = () => {
  const t = useTexts();
  const isRequested = useFormValue('specialServiceAvailable');
  return (
    <FormSection
      section={sections.SPECIAL_SERVICES}
      mark={isRequested ? undefined : <IconWchr width={24} height={24} />}
    >
      <Text>{t('NATIVE_CKN_APP_SSWHEELCHAIR_DISCLAIMER')}</Text>
      {renderCheckBox(t('NATIVE_CKN_APP_SSWHEELCHAIR_REQUEST'), 'specialServiceAvailable')}
    </FormSection>
  );
};
