import { isRight, useFormContent } from '#/components/form/engine/useFormContent';
import { renderFormUIInputText } from '#/components/form/renderFields';
import { useFormFields } from '#/components/form/useFormFields';
import { useTexts } from '#/components/text';
import type { FormFields } from '#/models/forms/FormFields';

import { sections } from '../passengerFields';
import { FormSection } from './FormSection';

const FIELD = 'NATIVE_PASSENGER_INFO_SECTION_KTN_';

/** Numbers of the United States' programmes for travellers. Nobody has to give them. */
export const AdditionalDetailsSection = () => {
  const t = useTexts();
  const fields = useFormFields<FormFields['passengerInfo']>();
  const isFilled = useFormContent(
    (content) => isRight(content, 'redressNumber') && isRight(content, 'ktn'),
  );
  return (
    <FormSection section={sections.ADDITIONAL_DETAILS} mark={isFilled ? undefined : false}>
      {renderFormUIInputText(
        fields.text('redressNumber', t(`${FIELD}REDRESS`), t(`${FIELD}REDRESS_PLACEHOLDER`)),
      )}
      {renderFormUIInputText(fields.text('ktn', t(`${FIELD}KTN`), t(`${FIELD}KTN_PLACEHOLDER`)))}
    </FormSection>
  );
};
