import { getCubanOptionsList } from '#/components/form/cubaPurposes';
import {
  renderFormUICountrySelect,
  renderFormUIDateInput,
  renderFormUIDropDown,
} from '#/components/form/renderFields';
import { useFormFields } from '#/components/form/useFormFields';
import { createValidator } from '#/components/form/validation/createValidator';
import { required } from '#/components/form/validation/fieldValidator';
import { fieldValidators } from '#/components/form/validation/fieldValidators';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import type { FormFields } from '#/models/forms/FormFields';

import { ReadOnlyField } from './ReadOnlyField';
import { getTimaticTypeOfStayOptions } from './stayOptions';

declare module '#/models/forms/FormFields' {
  interface FormFields {
    timaticInfo: 'restrictionsHabanaId' | 'stayType' | 'returnDate' | 'residencyCountry';
  }
}

export const validateStay = createValidator({
  restrictionsHabanaId: [required],
  stayType: [required],
  returnDate: [required, fieldValidators.returnDate],
  residencyCountry: [required],
});

interface Props {
  toHavana: boolean;
  /** If true, the form asks for the purpose of the journey instead of the type of stay. */
  isSubjectToCubaRules: boolean;
  residence?: string;
}

export const StayFields = ({ toHavana, isSubjectToCubaRules, residence }: Props) => {
  const t = useTranslations();
  const fields = useFormFields<FormFields['timaticInfo']>();
  const country = fields.country(
    'residencyCountry',
    t('NATIVE_TIMATIC_COUNTRY_OF_RESIDENCE_LABEL'),
    t('NATIVE_TIMATIC_COUNTRY_OF_RESIDENCE_PLACEHOLDER'),
  );
  return (
    <Card padding={16}>
      {isSubjectToCubaRules && (
        <>
          <Text style={{ marginBottom: 12 }}>{t('NATIVE_CKI_CUBA_FILL_FORM')}</Text>
          {renderFormUIDropDown({
            ...fields.picker(
              'restrictionsHabanaId',
              t('NATIVE_CKI_CUBA_TRAVELER_REASON'),
              t('NATIVE_CKI_CUBA_TRAVELER_REASON_PLACEHOLDER'),
            ),
            options: getCubanOptionsList(),
            showSearch: false,
          })}
        </>
      )}
      {!toHavana && (
        <ReadOnlyField
          label={t('NATIVE_TIMATIC_RESIDENCY_DOCUMENT_TYPE_LABEL')}
          value={t('NATIVE_TIMATIC_RESIDENCY_DOCUMENT_TYPE_ALIENS_PASSPORT')}
        />
      )}
      {!isSubjectToCubaRules &&
        renderFormUIDropDown({
          ...fields.picker(
            'stayType',
            t('NATIVE_TIMATIC_TYPE_OF_STAY_LABEL'),
            t('NATIVE_TIMATIC_TYPE_OF_STAY_PLACEHOLDER'),
          ),
          options: getTimaticTypeOfStayOptions(),
        })}
      {renderFormUIDateInput(fields.text('returnDate', t('NATIVE_TIMATIC_RETURN_DATE_LABEL')))}
      {residence ? (
        <ReadOnlyField
          label={country.label}
          value={country.options.find(({ value }) => value === residence)?.text ?? ''}
        />
      ) : (
        renderFormUICountrySelect(country)
      )}
    </Card>
  );
};
