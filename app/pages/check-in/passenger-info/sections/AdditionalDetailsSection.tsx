import { renderFormUIInputText } from '#/components/form/renderFields';
import { useTexts } from '#/components/text';

import { isRight, sections } from '../passengerFields';
import { useFormContent } from '../useFormContent';
import { FormSection } from './FormSection';
import { useFields } from './useFields';

const FIELD = 'NATIVE_PASSENGER_INFO_SECTION_KTN_';

/** Numbers of the United States' programmes for travellers. Nobody has to give them. */
export const AdditionalDetailsSection = () => {
  const t = useTexts();
  const fields = useFields();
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
