import { isRight, useFormContent } from '#/components/form/engine/useFormContent';
import { PersonFields } from '#/components/form/person/PersonFields';
import type { BookedField } from '#/models/person/PersonValues';

import { sections } from '../passengerFields';
import { FormSection } from './FormSection';

const FIELDS = ['redressNumber', 'ktn'] as const satisfies readonly BookedField[];

/** Numbers of the United States' programmes for travellers. Nobody has to give them. */
export const AdditionalDetailsSection = () => {
  const isFilled = useFormContent((content) => FIELDS.every((name) => isRight(content, name)));
  return (
    <FormSection section={sections.ADDITIONAL_DETAILS} mark={isFilled ? undefined : false}>
      <PersonFields names={FIELDS} />
    </FormSection>
  );
};
