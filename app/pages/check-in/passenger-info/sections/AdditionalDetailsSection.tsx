import { isRight, useFormContent } from '#/components/form/engine/useFormContent';
import { PersonFields } from '#/components/form/person/PersonFields';

import { personFields, sections } from '../passengerFields';
import { FormSection } from './FormSection';

const FIELDS = personFields[sections.ADDITIONAL_DETAILS];

/** Numbers of the United States' programmes for travellers. Nobody has to give them. */
export const AdditionalDetailsSection = () => {
  const isFilled = useFormContent((content) => FIELDS.every((name) => isRight(content, name)));
  return (
    <FormSection section={sections.ADDITIONAL_DETAILS} mark={isFilled ? undefined : false}>
      <PersonFields names={FIELDS} />
    </FormSection>
  );
};
