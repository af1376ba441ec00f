import {
  renderFormUICountrySelect,
  renderFormUIDateInput,
  renderFormUIDropDown,
  renderFormUIInputText,
} from '#/components/form/renderFields';
import { useFormFields } from '#/components/form/useFormFields';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import type { FormFields } from '#/models/forms/FormFields';

import { ReadOnlyField } from './ReadOnlyField';
import { getTimaticTypeOfStayOptions } from './stayOptions';

const TEXT_PREFIX = 'NATIVE_TIMATIC_RESIDENCY_DOCUMENT_';

export const ResidentCardFields = ({ isPartnerFlight }: { isPartnerFlight: boolean }) => {
  const t = useTranslations();
  const fields = useFormFields<FormFields['timaticVisaInfo']>();
  return (
    <Card padding={16}>
      <Text variant="title" level={2} style={{ marginBottom: 12 }}>
        {t(`${TEXT_PREFIX}FORM_TITLE`)}
      </Text>
      <ReadOnlyField
        label={t(`${TEXT_PREFIX}TYPE_OF_DOCUMENT_LABEL`)}
        value={t(`${TEXT_PREFIX}GREEN_CARD`)}
      />
      {renderFormUIInputText({
        ...fields.text(
          'numberDocument',
          t(`${TEXT_PREFIX}NUMBER_LABEL`),
          t(`${TEXT_PREFIX}NUMBER_PLACEHOLDER`),
        ),
        maxLength: 25,
        autoCapitalize: 'characters',
        autoCorrect: false,
      })}
      {renderFormUICountrySelect(
        fields.country(
          'cardIssuer',
          t(`${TEXT_PREFIX}ISSUING_COUNTRY_LABEL`),
          t(`${TEXT_PREFIX}ISSUING_COUNTRY_PLACEHOLDER`),
        ),
      )}
      {renderFormUIDateInput(fields.text('cardIssueDate', t(`${TEXT_PREFIX}DATE_OF_ISSUE_LABEL`)))}
      {renderFormUIDateInput(
        fields.text('cardExpirationDate', t(`${TEXT_PREFIX}DATE_OF_EXPIRATION_LABEL`)),
      )}
      {renderFormUICountrySelect(
        fields.country(
          'cardCountry',
          t(`${TEXT_PREFIX}DESTINATION_COUNTRY_LABEL`),
          t(`${TEXT_PREFIX}DESTINATION_COUNTRY_PLACEHOLDER`),
        ),
      )}
      {!isPartnerFlight &&
        renderFormUIDropDown({
          ...fields.picker(
            'cardStayType',
            t(`${TEXT_PREFIX}TYPE_OF_STAY_LABEL`),
            t(`${TEXT_PREFIX}TYPE_OF_STAY_PLACEHOLDER`),
          ),
          options: getTimaticTypeOfStayOptions(),
          showSearch: false,
        })}
    </Card>
  );
};
