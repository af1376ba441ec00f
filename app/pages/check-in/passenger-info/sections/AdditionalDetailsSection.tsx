import { isFilledAndValid, useFormSelector } from '#/components/form/engine/useFormSelector';
import { PersonFields } from '#/components/form/person/PersonFields';

import { personFields, sections } from '../passengerFields';
import { FormSection } from './FormSection';

const FIELDS = personFields[sections.ADDITIONAL_DETAILS];

export const AdditionalDetailsSection = () => {
  const isFilled = useFormSelector((content) =>
    FIELDS.every((name) => isFilledAndValid(content, name)),
  );
  return (
    <FormSection section={sections.ADDITIONAL_DETAILS} titleIcon={isFilled ? undefined : false}>
      <PersonFields names={FIELDS} />
    </FormSection>
  );
};
